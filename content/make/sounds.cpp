// Makes all sounds of the game, and measures them. From the root of the repository:
//
//   mkdir -p build && g++ -std=c++20 -O2 content/make/sounds.cpp -o build/sounds && build/sounds
//
// writes content/sounds/*.wav and prints a report; `build/sounds --report` only measures the files that are
// there. Both fail when a file passes a limit (see Problems).
//
// Music and effects share one key, F major (the boss has D minor, its relative), and one set of instruments.
// The effects keep to F G A C D, which sits well on the chords of the music, whenever it sounds.

#include <algorithm>
#include <array>
#include <cmath>
#include <complex>
#include <cstdint>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <functional>
#include <map>
#include <numbers>
#include <random>
#include <sstream>
#include <stdexcept>
#include <string>
#include <vector>

namespace {

using Samples = std::vector<double>;

constexpr double Pi = std::numbers::pi;
constexpr int FileRate = 22050;
// Sounds are made at twice the rate of the files, so that no overtone folds back into what is heard.
constexpr int Rate = 2 * FileRate;

std::mt19937 Dice;  // a fixed seed: the same sounds on every run

// Even from -1 to 1. Not std::uniform_real_distribution, which differs between compilers.
double Noise() { return Dice() / 2147483648.0 - 1; }

// Decibels to a factor for samples: 0 gives 1, -20 gives 0.1 and -6 about a half.
double Level(double decibels) { return std::pow(10, decibels / 20); }
double Decibels(double level) { return 20 * std::log10(std::max(level, 1e-9)); }

// "Bb4" to its frequency.
double Pitch(const std::string& name) {
  static const std::map<char, int> steps{{'C', 0}, {'D', 2}, {'E', 4}, {'F', 5},
                                         {'G', 7}, {'A', 9}, {'B', 11}};
  int accidental = name[1] == '#' ? 1 : name[1] == 'b' ? -1 : 0;
  int octave = name.back() - '0';
  // A4 is semitone 9 + 12 * 4 = 57 and has 440 Hz. For "Bb4" the exponent is (11 - 1 + 48 - 57) /
  // 12 = 1 / 12, which gives 466.2 Hz. The octave is a single digit, the last sign of the name.
  return 440 * std::pow(2, (steps.at(name[0]) + accidental + 12 * octave - 57) / 12.0);
}

// ---------------------------------------------------------------- filters

class Filter {
 public:
  // w is the angle that the frequency turns in one sample, and a gets smaller with a sharper q.
  // Here the coefficients above and below the fraction both add up to 2 - 2c, so what lies far
  // below the edge passes at its full level.
  static Filter LowPass(double hertz, int rate = Rate, double q = 0.707) {
    double w = 2 * Pi * hertz / rate, c = std::cos(w), a = std::sin(w) / (2 * q);
    return Filter((1 - c) / 2, 1 - c, (1 - c) / 2, 1 + a, -2 * c, 1 - a);
  }
  // The first three coefficients add up to zero, so a constant offset is removed.
  static Filter HighPass(double hertz, int rate = Rate, double q = 0.707) {
    double w = 2 * Pi * hertz / rate, c = std::cos(w), a = std::sin(w) / (2 * q);
    return Filter((1 + c) / 2, -1 - c, (1 + c) / 2, 1 + a, -2 * c, 1 - a);
  }
  static Filter Band(double hertz, double q) {
    double w = 2 * Pi * hertz / Rate, c = std::cos(w), a = std::sin(w) / (2 * q);
    return Filter(a, 0, -a, 1 + a, -2 * c, 1 - a);
  }
  static Filter Bell(double hertz, double q, double decibels) {
    // g is the root of the asked gain, because it counts once above and once below the fraction.
    // With -2 dB g is 0.891, and the middle frequency is multiplied by 0.891 * 0.891 = 0.794.
    double w = 2 * Pi * hertz / Rate, c = std::cos(w), a = std::sin(w) / (2 * q), g = Level(decibels / 2);
    return Filter(1 + a * g, -2 * c, 1 - a * g, 1 + a / g, -2 * c, 1 - a / g);
  }
  static Filter HighShelf(double hertz, double q, double decibels, int rate) {
    // The gain is 1 at 0 Hz and exactly high at half the rate, with band shaping the slope between
    // them. The rate is a parameter because loudness is measured on sounds at the rate of the
    // files.
    double k = std::tan(Pi * hertz / rate), high = Level(decibels), band = std::pow(high, 0.4996667741545416);
    return Filter(high + band * k / q + k * k, 2 * (k * k - high), high - band * k / q + k * k,
                  1 + k / q + k * k, 2 * (k * k - 1), 1 - k / q + k * k);
  }

  double operator()(double x) {
    // Two stored values are enough for a filter of second order. _s1 takes the old _s2, so it has
    // to be renewed before _s2 is.
    double y = _b0 * x + _s1;
    _s1 = _b1 * x - _a1 * y + _s2;
    _s2 = _b2 * x - _a2 * y;
    return y;
  }

 private:
  Filter(double b0, double b1, double b2, double a0, double a1, double a2)
      : _b0(b0 / a0), _b1(b1 / a0), _b2(b2 / a0), _a1(a1 / a0), _a2(a2 / a0) {}

  double _b0, _b1, _b2, _a1, _a2;
  double _s1 = 0, _s2 = 0;
};

// A small warm room: parallel echoes that lose their treble, then two diffusers.
class Room {
 public:
  explicit Room(double seconds) {
    // With each round of length samples an echo is multiplied by Feedback, chosen so that the
    // rounds within the given seconds make 0.001, or -60 dB. 1433 samples are 32.5 ms, which for
    // 1.4 s gives 0.852. The lengths are primes, so that the echoes rarely fall on the same
    // moment.
    for (int length : {1433, 1601, 1867, 2053, 2251, 2399})
      _echoes.push_back({Samples(length), std::pow(10, -3.0 * length / Rate / seconds)});
    for (int length : {557, 173}) _diffusers.push_back({Samples(length), 0.6});
  }

  double operator()(double x) {
    // Gives the echoes alone, the first of them after 1433 samples; callers mix them with the dry
    // sound.
    double sum = 0;
    for (Line& echo : _echoes) {
      // The cell holds what was stored a full round ago. It has to be read before the new value
      // goes into the same place.
      double& cell = echo.Next();
      sum += cell;
      // Follows the cell slowly, so that high tones lose more in each round than low ones.
      echo.Damped += 0.35 * (cell - echo.Damped);
      cell = x + echo.Feedback * echo.Damped;
    }
    sum /= _echoes.size();
    for (Line& diffuser : _diffusers) {
      double& cell = diffuser.Next();
      // An all-pass: it smears each echo in time, but leaves the balance of frequencies as it is.
      double out = cell - diffuser.Feedback * sum;
      cell = sum + diffuser.Feedback * out;
      sum = out;
    }
    return sum;
  }

 private:
  struct Line {
    Samples Cells;
    double Feedback;
    double Damped = 0;
    size_t At = 0;
    double& Next() { return Cells[At = (At + 1) % Cells.size()]; }
  };
  std::vector<Line> _echoes, _diffusers;
};

// Runs a filter over a sound. A loop is run twice and the second round kept: it begins in the state that the
// end of the loop leaves behind, so the seam can't be heard.
template <class F>
void Run(F filter, Samples& sound, bool loop) {
  if (loop)
    for (double x : sound) filter(x);
  for (double& x : sound) x = filter(x);
}

// ---------------------------------------------------------------- instruments
// Each gives one note, about as loud as the others at the same velocity (0 to 1).

struct Partial {
  double Ratio, Loudness;
  double Seconds;  // until it has fallen by 60 dB
};

// A soft start and end, so that no note clicks.
void Smooth(Samples& note, double attack, double release) {
  // Both lengths are cut to the note, so a very short one gets two fades on top of each other. A
  // fade makes its outermost sample exactly 0.
  size_t in = std::min<size_t>(attack * Rate, note.size()),
         out = std::min<size_t>(release * Rate, note.size());
  for (size_t i = 0; i < in; i++) note[i] *= 0.5 - 0.5 * std::cos(Pi * i / in);
  for (size_t i = 0; i < out; i++) note[note.size() - 1 - i] *= 0.5 - 0.5 * std::cos(Pi * i / out);
}

Samples Struck(double hertz, const std::vector<Partial>& partials, double attack = 0.003) {
  double longest = 0;
  for (const Partial& partial : partials) longest = std::max(longest, partial.Seconds);
  Samples note(longest * Rate);
  for (const auto& [ratio, loudness, seconds] : partials) {
    // Master cuts from 9000 Hz on, so higher partials would mostly be lost anyway. A marimba at
    // 1000 Hz goes without its partial of 9.2.
    if (hertz * ratio > 9000) continue;
    // An arm that turns by the angle of one sample and shrinks a little with each multiplication,
    // down to a thousandth after the given seconds. This spares a sine and an exponential for each
    // sample.
    auto turn = std::polar(std::pow(10, -3 / (seconds * Rate)), 2 * Pi * hertz * ratio / Rate);
    std::complex<double> arm = loudness;
    // The second bound is needed because note.size() is rounded down. The imaginary part begins at
    // 0, so the partial starts without a jump.
    for (size_t i = 0; i < seconds * Rate && i < note.size(); i++, arm *= turn) note[i] += arm.imag();
  }
  Smooth(note, attack, 0.03);
  return note;
}

// Noise in a band that glides from one frequency to another, equally strong wherever the band lies.
Samples Breath(double from, double to, double seconds, double attack, double q = 1) {
  Samples note(seconds * Rate);
  // A band of the same q is wider at higher frequencies and lets more noise through. Dividing by
  // the root of the geometric mean of both frequencies evens this out.
  double strength = 75 / std::sqrt(std::sqrt(from * to) * q);
  double low = 0, band = 0, low2 = 0, band2 = 0;
  for (size_t i = 0; i < note.size(); i++) {
    double t = double(i) / note.size();
    // The pitch glides by equal ratios: halfway from 700 to 1800 it's at 1122 Hz. The coefficient
    // changes with each sample, which Filter with its fixed coefficients can't do. Both
    // frequencies have to be above 0.
    double f = 2 * std::sin(Pi * from * std::pow(to / from, t) / Rate);
    low += f * band;
    // low is already the new value here; with the old one the resonance would be damped less.
    // Dividing by q brings the peak of the first band back to 1 before the second filter narrows
    // it further.
    band += f * (Noise() - low - band / q);
    low2 += f * band2;
    band2 += f * (band / q - low2 - band2 / q);
    note[i] = strength * band2 / q * std::pow(1 - t, 2);
  }
  Smooth(note, attack, 0.01);
  return note;
}

// A sine that glides and fades: pops, thumps, bubbles.
Samples Glide(double from, double to, double seconds, double attack = 0.004) {
  Samples note(seconds * Rate);
  double phase = 0;
  for (size_t i = 0; i < note.size(); i++) {
    double t = double(i) / note.size();
    // The phase is summed up because the frequency changes; a sine of frequency times time would
    // give wrong pitches on the way. From 130 to 52 Hz the glide is at 58.4 halfway and ends about
    // 0.5 Hz above its goal.
    phase += 2 * Pi * (to + (from - to) * std::exp(-5 * t)) / Rate;
    note[i] = std::sin(phase) * std::pow(1 - t, 1.5);
  }
  Smooth(note, attack, 0.01);
  return note;
}

Samples& Mix(Samples& into, const Samples& note, double loudness, double at = 0) {
  // The place is rounded down to a whole sample and must not be negative. The sheet grows when the
  // note reaches beyond it and never gets shorter.
  size_t start = at * Rate;
  if (into.size() < start + note.size()) into.resize(start + note.size());
  for (size_t i = 0; i < note.size(); i++) into[start + i] += loudness * note[i];
  return into;
}

Samples Kalimba(double hertz, double, double velocity) {
  // Higher notes ring shorter: 1.7 s at 440 Hz, 1.2 s at 880. The length asked for has no name
  // here because the note rings out by itself. Velocity feeds the overtones and not the ground
  // note, so a soft touch is also a duller one.
  double ring = 1.7 * std::sqrt(440 / hertz);
  Samples note = Struck(hertz, {{1, 0.5, ring},
                                {1.002, 0.14, ring},  // a slow shimmer
                                {2, 0.1 * velocity, ring * 0.5},
                                {3.01, 0.1 * velocity, ring * 0.35},
                                {5.4, 0.1 * velocity, 0.12}});
  return Mix(note, Breath(500, 300, 0.03, 0.002), 0.25 * velocity);
}

Samples Marimba(double hertz, double, double velocity) {
  double ring = 0.9 * std::sqrt(330 / hertz);
  return Struck(hertz, {{1, 0.75, ring}, {3.93, 0.2 * velocity, ring * 0.25}, {9.2, 0.03 * velocity, 0.05}});
}

Samples Bell(double hertz, double, double velocity) {
  // The pair 1 and 1.0015 beats slowly, about twice a second at F6. The lengths are fixed, so
  // callers may pass 0 seconds.
  return Struck(
      hertz, {{1, 0.4, 0.7}, {1.0015, 0.12, 0.7}, {2.76, 0.1 * velocity, 0.3}, {5.4, 0.02 * velocity, 0.1}},
      0.002);
}

Samples ElectricPiano(double hertz, double seconds, double velocity) {
  // The extra 0.12 s are for the fade, which so begins only when the asked seconds are over.
  Samples note((seconds + 0.12) * Rate);
  for (size_t i = 0; i < note.size(); i++) {
    double t = double(i) / Rate, w = 2 * Pi * hertz * t;
    // How far the sine bends its own phase: 1.45 times velocity at the strike, sinking towards
    // 0.35 times. More bend means more overtones, so notes start bright and grow mellow.
    double colour = velocity * (0.35 + 1.1 * std::exp(-t * 5));
    note[i] = 0.4 * std::exp(-t * 1.1) * (1 + 0.08 * std::sin(2 * Pi * 4.5 * t)) *
              std::sin(w + colour * std::sin(w));
  }
  Smooth(note, 0.008, 0.12);
  return note;
}

// Its overtones let a phone, which can't play the ground note, suggest it.
Samples Bass(double hertz, double seconds, double velocity) {
  Samples note =
      Struck(hertz, {{1, 0.5, 2.5}, {2, 0.4, 1.8}, {3, 0.25 * velocity, 1.2}, {4, 0.12 * velocity, 0.7}});
  // Struck rings for 2.5 s whatever was asked, so shorter notes are cut here. The cut is hard and
  // needs the second Smooth.
  note.resize(std::min<size_t>(note.size(), (seconds + 0.06) * Rate));
  Smooth(note, 0.007, 0.06);
  return note;
}

Samples Whistle(double hertz, double seconds, double velocity) {
  Samples note((seconds + 0.15) * Rate);
  Filter breath = Filter::Band(hertz * 2, 3);
  double phase = 0;
  for (size_t i = 0; i < note.size(); i++) {
    double t = double(i) / Rate;
    double vibrato = 0.005 * std::clamp((t - 0.25) * 3, 0.0, 1.0) * std::sin(2 * Pi * 5.2 * t);
    phase += 2 * Pi * hertz * (1 + vibrato - 0.02 * std::exp(-t * 40)) / Rate;
    note[i] = 0.4 * std::sin(phase) + 0.05 * velocity * std::sin(2 * phase) + 0.03 * breath(Noise());
  }
  Smooth(note, 0.05, 0.15);
  return note;
}

// The "prrt?" of a cat that is pleased to see you: a rising voice that rolls.
Samples Trill(double from, double to, double seconds) {
  Samples note(seconds * Rate);
  double phase = 0;
  for (size_t i = 0; i < note.size(); i++) {
    // t * t makes the rise start slowly. From A4 to F5 are 8 semitones, of which only 2 are done
    // at half time.
    double t = double(i) / note.size(), hertz = from * std::pow(to / from, t * t);
    phase += 2 * Pi * hertz / Rate;
    double roll = 0.65 + 0.35 * std::sin(2 * Pi * 27 * i / Rate);
    for (int n = 1; n <= 6; n++) {
      // Harmonics near 1100 Hz stand out, wherever the voice moves; an octave away this weight has
      // sunk to 0.37. A hump that stays in place while the pitch rises is what makes a vowel.
      double vowel = std::exp(-std::pow(std::log2(n * hertz / 1100), 2));
      note[i] += 0.35 * roll * std::sin(n * phase) * (0.15 + vowel) / n;
    }
  }
  Smooth(note, 0.04, 0.08);
  return note;
}

// The drums ignore their parameters, which are there so that they fit Instrument.
Samples Kick(double, double, double) {
  Samples note = Glide(130, 52, 0.28);
  return Mix(note, Glide(620, 330, 0.05), 0.4);
}
Samples Tom(double, double, double) { return Glide(230, 130, 0.3); }
Samples Shaker(double, double, double) { return Breath(7000, 6200, 0.09, 0.015, 1.5); }
Samples Snap(double, double, double) {
  Samples note = Breath(1500, 1100, 0.1, 0.002, 2);
  return Mix(note, Breath(1300, 1100, 0.03, 0.002, 2), 0.5, 0.012);
}
Samples Block(double hertz, double = 0, double = 1) {
  // Play passes a pitch of 0 for the drum signs, which means 700 Hz here.
  return Struck(hertz ? hertz : 700, {{1, 0.8, 0.13}, {1.52, 0.3, 0.08}, {2.9, 0.1, 0.04}}, 0.002);
}

// ---------------------------------------------------------------- music

struct Chord {
  std::string Ground;
  // Every chord in the table has four, and Pitches relies on it when it takes a digit modulo 4.
  std::vector<std::string> Notes;
};

const std::map<std::string, Chord> Chords{
    {"Fmaj9", {"F2", {"A3", "C4", "E4", "G4"}}},   {"F6", {"F2", {"A3", "C4", "D4", "F4"}}},
    {"Gm7", {"G2", {"F3", "Bb3", "D4", "F4"}}},    {"Gm9", {"G2", {"Bb3", "D4", "F4", "A4"}}},
    {"Am7", {"A2", {"G3", "C4", "E4", "A4"}}},     {"A7", {"A2", {"G3", "C#4", "E4", "A4"}}},
    {"Bbmaj9", {"Bb2", {"A3", "C4", "D4", "F4"}}}, {"Bb6", {"Bb2", {"G3", "Bb3", "D4", "F4"}}},
    {"Bbm6", {"Bb2", {"G3", "Bb3", "Db4", "F4"}}}, {"C9sus", {"C3", {"Bb3", "D4", "F4", "G4"}}},
    {"C6", {"C3", {"G3", "A3", "C4", "E4"}}},      {"Dm9", {"D3", {"F3", "A3", "C4", "E4"}}},
    {"Dm6", {"D3", {"F3", "A3", "B3", "D4"}}},     {"D9", {"D3", {"F#3", "A3", "C4", "E4"}}},
};

using Instrument = std::function<Samples(double hertz, double seconds, double velocity)>;

// What one instrument plays from one bar to another. Sixteen signs make a bar; a shorter text repeats.
// - C5: that note. *: the whole chord. 0 to 7: a note of the chord, from 4 on an octave higher.
// - b, f, B: the ground note of the chord, its fifth, its octave. X, x: a loud and a soft beat.
// - A dot lets the last sign go on, a dash ends it.
struct Lane {
  // Bars count from 1, and LastBar is still played.
  int FirstBar, LastBar;
  Instrument Plays;
  double Loudness;  // in decibels
  double Echo;      // how much of it goes into the room
  std::string Text;
};

struct Tune {
  std::string Name;
  // At Rate, not FileRate: 7350 samples are a sixth of a second, and four of them make a beat,
  // which gives 90 beats a minute.
  int Step;             // samples in a sixteenth
  double Swing;         // how late every other sixteenth comes, as a share of a sixteenth
  std::string Harmony;  // a bar between two "|": one chord, or two of half a bar each
  std::vector<Lane> Lanes;
};

std::vector<std::string> Words(const std::string& text) {
  std::istringstream stream(text);
  std::vector<std::string> words;
  for (std::string word; stream >> word;)
    if (word != "|") words.push_back(word);
  return words;
}

// Two chords for each bar.
std::vector<const Chord*> ReadHarmony(const std::string& text) {
  std::vector<const Chord*> halves;
  std::istringstream bars(text);
  for (std::string bar; std::getline(bars, bar, '|');) {
    auto names = Words(bar);
    if (names.empty()) continue;
    // A single chord is the first and the last name at once, so it fills both halves; "Am7 D9"
    // gives one half to each. An unknown name throws.
    halves.push_back(&Chords.at(names.front()));
    halves.push_back(&Chords.at(names.back()));
  }
  return halves;
}

std::vector<double> Pitches(const std::string& sign, const Chord& chord) {
  double ground = Pitch(chord.Ground);
  if (sign == "b") return {ground};
  if (sign == "f") return {ground * 1.5};
  if (sign == "B") return {ground * 2};
  if (sign == "x" || sign == "X") return {0};
  if (sign == "*") {
    std::vector<double> all;
    for (const std::string& note : chord.Notes) all.push_back(Pitch(note));
    return all;
  }
  // The code of '0' is 48, a multiple of 4, so the character itself can be taken modulo 4: '5'
  // gives note 1, doubled in frequency because it isn't below '4'.
  if (std::isdigit(sign[0])) return {Pitch(chord.Notes.at(sign[0] % 4)) * (sign[0] >= '4' ? 2 : 1)};
  return {Pitch(sign)};
}

Samples Play(const Tune& tune) {
  auto harmony = ReadHarmony(tune.Harmony);
  // Each entry of the harmony is worth 8 steps. In MainSoundtrack 64 of them with 8 * 7350 samples
  // make 3,763,200, or 85.3 s.
  Samples dry(harmony.size() * 8 * tune.Step), echo(dry.size());
  for (const Lane& lane : tune.Lanes) {
    auto signs = Words(lane.Text);
    if (signs.size() % 16) throw std::runtime_error("A bar without sixteen signs: " + lane.Text);
    int first = (lane.FirstBar - 1) * 16, end = lane.LastBar * 16;
    // Counts from the first bar of the lane, so a text of one bar starts anew with each bar.
    auto sign = [&](int step) { return signs[(step - first) % signs.size()]; };
    for (int step = first; step < end; step++) {
      if (sign(step) == "." || sign(step) == "-") continue;
      // The dots after a sign belong to it: "C5 . . D5" gives C5 three steps. The last note ends
      // with the lane, even where the text would go on.
      int next = step + 1;
      while (next < end && sign(next) == ".") next++;
      double accent = step % 16 == 0 ? 1 : step % 4 == 0 ? 0.92 : 0.82;
      // Each Noise draws from Dice, so one more note changes the small differences of everything
      // that is played after it in the tune.
      double velocity = accent * (1 + 0.08 * Noise()) * (sign(step) == "x" ? 0.5 : 1);
      // Swing delays the odd steps, by 0.14 * 7350 = 1029 samples or 23 ms in MainSoundtrack.
      // Chance adds 0 to 8 ms and never takes any away, so no note starts before the beginning of
      // the loop.
      double late = (step % 2 ? tune.Swing * tune.Step : 0) + 0.004 * Rate * (1 + Noise());
      double strum = 0;
      // Step 8 begins the second half of a bar and with it the second chord. Notes held across a
      // change keep the pitch they were struck with.
      for (double hertz : Pitches(sign(step), *harmony[step / 8])) {
        Samples note = lane.Plays(hertz, double(next - step) * tune.Step / Rate, velocity);
        // Velocity counts twice: for the colour inside most instruments and for the level here.
        double loudness = Level(lane.Loudness) * velocity;
        size_t start = step * tune.Step + late + strum;
        // The notes of a chord come 6 ms apart, from the lowest up, so four are spread over 18 ms.
        strum += 0.006 * Rate;
        for (size_t i = 0; i < note.size(); i++) {
          // What rings past the end rings into the beginning.
          size_t at = (start + i) % dry.size();
          dry[at] += loudness * note[i];
          echo[at] += loudness * lane.Echo * note[i];
        }
      }
    }
  }
  // The room gets only the share that each lane sends it. Its echoes join the dry sound before the
  // filters below, so that these shape both alike.
  Run(Room(1.4), echo, true);
  for (size_t i = 0; i < dry.size(); i++) dry[i] += echo[i];
  Run(Filter::HighPass(45), dry, true);
  Run(Filter::Bell(3200, 0.7, -2), dry, true);  // where ears tire first
  Run(Filter::LowPass(7500, Rate, 0.6), dry, true);
  return dry;
}

// clang-format off

// Sunny and unhurried, 90 beats a minute. The tune sings, sings higher, hands over to a whistle, and rests.
const Tune MainSoundtrack{
    "MainSoundtrack", 7350, 0.14,
    "Fmaj9 | Am7  | Bbmaj9 | C9sus | Am7    | Dm9  | Bbmaj9 | C9sus |"
    "Fmaj9 | Am7  | Bbmaj9 | C9sus | Am7    | D9   | Gm9    | C9sus |"
    "Bbmaj9| Am7  | Gm9    | Fmaj9 | Bbmaj9 | Bbm6 | Am7 D9 | Gm9 C9sus |"
    "Fmaj9 | Dm9  | Bbmaj9 | C9sus | Fmaj9  | Dm9  | Gm9    | C9sus |",
    {
        {1, 8, Kalimba, -7, 0.5, R"(
  C5 .  .  D5 .  .  F5 .  .  .  A5 .  .  .  .  .  | G5 .  .  .  E5 .  .  .  .  .  .  .  .  .  .  .  |
  D5 .  .  F5 .  .  A5 .  .  .  G5 .  F5 .  .  .  | G5 .  .  .  .  .  .  .  .  .  .  .  .  .  .  .  |
  E5 .  .  D5 .  .  C5 .  .  .  E5 .  .  .  .  .  | F5 .  .  E5 .  .  D5 .  .  .  A4 .  .  .  .  .  |
  C5 .  .  D5 .  .  F5 .  .  .  D5 .  C5 .  .  .  | D5 .  .  .  C5 .  .  .  .  .  .  .  .  .  .  .  |)"},
        {9, 16, Kalimba, -7, 0.5, R"(
  C5 .  .  D5 .  .  F5 .  .  .  A5 .  .  C6 .  .  | A5 .  .  .  G5 .  E5 .  .  .  .  .  .  .  .  .  |
  D5 .  .  F5 .  .  A5 .  .  .  C6 .  A5 .  .  .  | G5 .  .  .  .  .  F5 .  G5 .  .  .  .  .  .  .  |
  -  .  .  .  E5 .  .  G5 .  .  A5 .  .  .  .  .  | A5 .  .  F#5 .  .  E5 .  .  .  D5 .  .  .  .  .  |
  D5 .  .  F5 .  .  A5 .  .  .  G5 .  .  .  .  .  | F5 .  .  .  .  .  D5 .  .  .  C5 .  .  .  .  .  |)"},
        {17, 24, Whistle, -14, 0.7, R"(
  F5 .  .  .  .  .  D5 .  .  .  .  .  .  .  C5 .  | E5 .  .  .  .  .  .  .  .  .  .  -  .  .  .  .  |
  D5 .  .  .  .  .  Bb4 .  .  .  .  .  .  .  A4 .  | C5 .  .  .  .  .  .  .  .  .  .  -  .  .  .  .  |
  D5 .  .  .  .  .  F5 .  .  .  .  .  A5 .  .  .  | G5 .  .  .  .  .  F5 .  .  .  .  .  Db5 .  .  .  |
  C5 .  .  .  E5 .  .  .  F#5 .  .  .  A5 .  .  .  | G5 .  .  .  F5 .  .  .  D5 .  .  .  .  .  -  .  |)"},
        {18, 18, Kalimba, -10, 0.6, "- . . . . . . . . . A5 . C6 . G5 ."},
        {20, 20, Kalimba, -10, 0.6, "- . . . . . . . . . G5 . A5 . C6 ."},
        {27, 32, Kalimba, -8, 0.6, R"(
  -  .  .  .  .  .  .  .  C5 .  .  D5 .  .  F5 .  | G5 .  .  .  .  .  .  .  .  .  .  .  .  .  .  .  |
  A5 .  .  G5 .  .  F5 .  .  .  C5 .  .  .  .  .  | E5 .  .  .  .  .  .  .  .  .  .  .  .  .  .  .  |
  F5 .  .  D5 .  .  Bb4 .  .  .  A4 .  .  .  .  .  | C5 .  .  .  .  .  .  .  .  .  .  .  .  .  .  .  |)"},

        {1, 16, ElectricPiano, -16, 0.3, "* . . . . - . * . . . . . - . ."},
        {17, 24, ElectricPiano, -15, 0.4, "* . . . . . . . * . . . . . . ."},
        {25, 32, ElectricPiano, -16, 0.4, "* . . . . . . . . . . . . . - ."},

        {9, 16, Marimba, -16, 0.3, "0 . 2 . 1 . 3 . - . 2 . 3 . 1 ."},
        {17, 24, Marimba, -17, 0.3, "- . 2 . 3 . - . - . 1 . 3 . 2 ."},
        {25, 32, Marimba, -15, 0.4, "4 . 2 . 5 . 3 . 6 . 3 . 5 . 2 .  4 . 2 . 5 . 3 . 6 . - . 7 . - ."},

        {1, 16, Bass, -11, 0, "b . . . . - . b . . f . . . - ."},
        {17, 24, Bass, -11, 0, "b . . . . . . . b . . . f . - ."},
        {25, 32, Bass, -12, 0, "b . . . . . . . . . - . f . B ."},

        {1, 24, Kick, -12, 0, "X . . . . . . . X . x . . . . ."},
        {25, 32, Kick, -14, 0, "X . . . . . . . . . . . . . . ."},
        {1, 24, Shaker, -9, 0.1, "x . X . x . X . x . X . x . X x"},
        {25, 32, Shaker, -11, 0.1, "- . X . - . X . - . X . - . X ."},
        {5, 24, Snap, -2, 0.4, "- . . . X . . . - . . . X . . ."},
        {9, 16, Block, -11, 0.4, "- . . x . . - . . . x . . . . X"},
    }};

// 126 beats a minute, on tiptoe: a cat that creeps up, pounces, and is rather proud of it.
const Tune BossSound{
    "BossSound", 5250, 0.08,
    "Dm6 | Dm6 | Gm7 | Dm6 | Bb6 | C6  | Dm6 | A7  |"
    "Dm6 | Dm6 | Gm7 | Dm6 | Bb6 | A7  | Dm6 | Dm6 |"
    "F6  | C6  | Dm9 | Bb6 | F6  | C6  | Bb6 | A7  |"
    "Gm7 | Gm7 | Dm6 | Dm6 | Gm7 | Bb6 | C6  | A7  |",
    {
        {1, 8, Marimba, -7, 0.3, R"(
  D5 .  F5 .  A5 .  .  G#5 A5 .  .  .  F5 .  .  .  | D5 .  .  .  .  .  .  .  .  .  A4 .  C5 .  C#5 .  |
  D5 .  G5 .  Bb5 .  .  A5 Bb5 .  .  .  G5 .  .  .  | F5 .  D5 .  .  .  .  .  .  .  .  .  .  .  .  .  |
  D5 .  F5 .  G5 .  .  F5 G5 .  .  .  F5 .  .  .  | E5 .  G5 .  A5 .  .  G5 A5 .  .  .  G5 .  .  .  |
  A5 .  .  F5 .  .  D5 .  .  .  F5 .  E5 .  .  .  | C#5 .  .  E5 .  .  A4 .  .  .  .  .  .  .  .  .  |)"},
        {9, 16, Marimba, -7, 0.3, R"(
  D5 .  F5 .  A5 .  .  G#5 A5 .  .  .  D6 .  .  .  | A5 .  .  .  .  .  .  .  .  .  A4 .  C5 .  C#5 .  |
  D5 .  G5 .  Bb5 .  .  A5 Bb5 .  .  .  D6 .  .  .  | A5 .  F5 .  .  .  .  .  .  .  .  .  .  .  .  .  |
  -  .  .  .  F5 .  .  G5 .  .  F5 .  D5 .  .  .  | C#5 .  .  E5 .  .  G5 .  .  .  E5 .  C#5 .  .  .  |
  D5 .  .  F5 .  .  A5 .  .  .  G#5 .  A5 .  .  .  | D5 .  .  .  .  .  .  .  .  .  .  .  .  .  .  .  |)"},
        {17, 24, Whistle, -13, 0.5, R"(
  C5 .  .  .  F5 .  .  .  A5 .  .  .  .  .  G5 .  | G5 .  .  .  .  .  E5 .  .  .  .  .  -  .  .  .  |
  D5 .  .  .  F5 .  .  .  A5 .  .  .  .  .  C6 .  | Bb5 .  .  .  .  .  G5 .  .  .  .  .  -  .  .  .  |
  A5 .  .  .  F5 .  .  .  C6 .  .  .  .  .  A5 .  | G5 .  .  .  .  .  E5 .  .  .  C5 .  .  .  -  .  |
  D5 .  .  .  F5 .  .  .  G5 .  .  .  .  .  F5 .  | E5 .  .  .  .  .  C#5 .  .  .  .  .  -  .  .  .  |)"},
        {17, 24, Kalimba, -15, 0.4, "4 . - . 5 . - 6 . . 5 . 7 . - ."},
        {25, 32, Marimba, -7, 0.3, R"(
  G4 .  Bb4 .  D5 .  .  C#5 D5 .  .  .  Bb4 .  .  .  | -  .  .  .  .  .  .  .  .  .  .  .  .  .  .  .  |
  D4 .  F4 .  A4 .  .  G#4 A4 .  .  .  F4 .  .  .  | -  .  .  .  .  .  .  .  .  .  .  .  .  .  .  .  |
  G4 .  Bb4 .  D5 .  .  C#5 D5 .  .  .  F5 .  .  .  | G5 .  .  F5 .  .  D5 .  .  .  Bb4 .  .  .  .  .  |
  C5 .  E5 .  G5 .  .  E5 G5 .  .  .  A5 .  .  .  | A5 .  .  G5 .  .  E5 .  C#5 .  .  .  A4 .  .  .  |)"},
        {26, 26, Kalimba, -8, 0.5, "- . . . G5 . . . Bb5 . . . D6 . . ."},
        {28, 28, Kalimba, -8, 0.5, "- . . . F5 . . . A5 . . . D6 . . ."},

        {1, 16, ElectricPiano, -14, 0.2, "- . . . * - . . - . . * - . . ."},
        {17, 24, ElectricPiano, -14, 0.3, "* . . - . . * . . - . . * . - ."},
        {25, 32, ElectricPiano, -15, 0.3, "- . . . * - . . - . . . * - . ."},

        {1, 16, Bass, -12, 0, "b . - . f . - . b . - b f . - ."},
        {17, 24, Bass, -12, 0, "b . . b . . f . b . . b . . B ."},
        {25, 32, Bass, -12, 0, "b . - . . . b . - . f . - . B ."},

        {1, 24, Kick, -11, 0, "X . . . . . x . X . . . . . . ."},
        {25, 32, Kick, -12, 0, "X . . . . . . . X . . x . . . ."},
        {1, 32, Snap, -1, 0.3, "- . . . X . . . - . . . X . . ."},
        {1, 32, Shaker, -13, 0.1, "X x x x X x X x X x x x X x X x"},
        {1, 16, Block, -14, 0.3, "X . . X . . X . . . X . X . . ."},
        {25, 32, Block, -14, 0.3, "X . . X . . X . . . X . X . . ."},
        {8, 8, Tom, -12, 0.2, "- . . . . . . . - . X . x . X ."},
        {16, 16, Tom, -12, 0.2, "- . . . . . X . X . - . X . x ."},
        {24, 24, Tom, -12, 0.2, "- . . . . . . . - . X . x . X ."},
    }};

// clang-format on

// ---------------------------------------------------------------- effects

// An empty sheet on which an effect is put together.
class Sketch {
 public:
  Sketch& Add(double at, const Samples& note, double decibels = 0) {
    Mix(_sound, note, Level(decibels), at);
    return *this;
  }
  // The same instrument, one note after another.
  Sketch& Notes(double at, double gap, Instrument plays, const std::string& notes, double decibels = 0,
                double seconds = 0.3) {
    for (const std::string& note : Words(notes)) {
      Add(at, plays(Pitch(note), seconds, 0.9), decibels);
      at += gap;
    }
    return *this;
  }
  // All notes at once.
  Sketch& Chord(double at, Instrument plays, const std::string& notes, double decibels = 0,
                double seconds = 0.6) {
    // Strictly 8 ms apart, so the last of four notes begins 24 ms after the first.
    return Notes(at, 0.008, std::move(plays), notes, decibels, seconds);
  }
  // With a little of the room around it, cut where it can't be heard any more.
  Samples Finish(double echo) {
    // To be called once, when all notes are added, because the echoes and filters change the sheet
    // itself.
    Samples room = _sound;
    // Half a second more for the echoes to die away in. Without echo nothing is added.
    room.resize(room.size() + (echo > 0 ? Rate / 2 : 0));
    _sound.resize(room.size());
    Run(Room(0.7), room, false);
    for (size_t i = 0; i < room.size(); i++) _sound[i] += echo * room[i];
    Run(Filter::HighPass(70), _sound, false);
    Run(Filter::LowPass(8500), _sound, false);
    // The end is cut back to the last sample within 52 dB of the peak, which is 0.0025 of it. The
    // measure is the sound's own peak, since Master sets the final level only later.
    double peak = 0;
    for (double x : _sound) peak = std::max(peak, std::abs(x));
    while (std::abs(_sound.back()) < peak * Level(-52)) _sound.pop_back();
    // The cut may end on a sample that isn't 0. The fade takes a quarter of the sound, but no more
    // than 0.12 s: a sound of 0.2 s gets 50 ms.
    Smooth(_sound, 0.001, std::min(0.12, _sound.size() * 0.25 / Rate));
    return _sound;
  }

 private:
  Samples _sound;
};

struct Effect {
  std::string Name;
  double Loudness;  // in decibels, against the common loudness: what sounds often is softer
  double Echo;
  std::function<void(Sketch&)> Draw;
};

const std::vector<Effect> Effects{
    {"Button", -14, 0, [](Sketch& s) { s.Add(0, Block(Pitch("F5")), -3).Add(0, Glide(300, 220, 0.03), -6); }},
    {"Tab", -14, 0, [](Sketch& s) { s.Add(0, Block(Pitch("A5")), -3).Add(0, Glide(360, 260, 0.03), -7); }},
    {"Switch", -13, 0, [](Sketch& s) { s.Add(0, Block(Pitch("C5")), -4).Add(0.05, Block(Pitch("F5")), -4); }},
    {"Merge1", 0, 0.3,
     [](Sketch& s) {
       // The slide fills the 30 ms before the first note, and the bell comes with the second, at
       // 0.03 + 0.09 = 0.12.
       s.Add(0, Glide(260, 620, 0.07), -5)
           .Notes(0.03, 0.09, Kalimba, "C5 F5")
           .Add(0.12, Bell(Pitch("F6"), 0, 0.5), -16);
     }},
    {"Merge2", 0, 0.3,
     [](Sketch& s) {
       s.Add(0, Glide(290, 680, 0.07), -5)
           .Notes(0.03, 0.09, Kalimba, "C5 A5")
           .Add(0.12, Bell(Pitch("A6"), 0, 0.5), -17);
     }},
    {"OpenBox", -2, 0.25,
     [](Sketch& s) {
       s.Add(0, Block(330), 0).Add(0, Glide(190, 120, 0.09), -4).Add(0.07, Block(440), -3);
       s.Add(0.08, Breath(700, 1800, 0.14, 0.03), -14).Notes(0.12, 0.06, Marimba, "F4 C5", -5);
     }},
    {"TrackUnit", -3, 0.2,
     [](Sketch& s) {
       s.Add(0, Trill(Pitch("A4"), Pitch("F5"), 0.26), -3).Add(0.1, Breath(500, 1900, 0.32, 0.12), -9);
       s.Notes(0.24, 0.07, Marimba, "C5 F5", -8);
     }},
    {"Earning", -8, 0.1, [](Sketch& s) { s.Notes(0, 0.055, Bell, "C6 F6"); }},
    {"OfflineEarning", 0, 0.35,
     [](Sketch& s) {
       s.Notes(0, 0.065, Bell, "F5 A5 C6 D6 F6 A6", -4).Chord(0.42, Kalimba, "F4 C5 A5", -3);
       s.Notes(0.46, 0.07, Bell, "C6 F6", -9);
     }},
    {"BuyUnit", -1, 0.2,
     [](Sketch& s) {
       s.Notes(0, 0.05, Bell, "C6 A5", -7)
           .Add(0.08, Glide(280, 520, 0.06), -6)
           .Chord(0.1, Kalimba, "A4 C5 F5", -3);
     }},
    {"CatLevelUp", 1, 0.4,
     [](Sketch& s) {
       s.Notes(0, 0.1, Kalimba, "F4 A4 C5 F5").Chord(0.42, Kalimba, "A4 C5 A5", -2);
       s.Chord(0.42, ElectricPiano, "F3 C4 G4 A4", -8, 0.7).Notes(0.5, 0.08, Bell, "C6 F6 A6", -13);
     }},
    {"LevelUp", 1, 0.4,
     [](Sketch& s) {
       s.Notes(0, 0.13, Marimba, "C5 C5").Chord(0.26, Marimba, "A4 F5").Chord(0.52, Marimba, "C5 G5");
       s.Chord(0.78, Marimba, "F4 C5 A5").Chord(0.78, Kalimba, "C5 F5 A5", -3);
       s.Chord(0.26, ElectricPiano, "F3 C4", -9, 0.2).Chord(0.52, ElectricPiano, "G3 C4", -9, 0.2);
       s.Chord(0.78, ElectricPiano, "F3 A3 C4 G4", -7, 0.8).Add(0.78, Kick(0, 0, 1), -6);
       s.Notes(0.9, 0.08, Bell, "C6 F6 A6", -13);
     }},
    {"Reward", 0, 0.4,
     [](Sketch& s) {
       s.Notes(0, 0.075, Kalimba, "A4 C5 D5 F5 A5", -2).Chord(0.4, Kalimba, "C5 F5 C6", -3);
       s.Chord(0.38, ElectricPiano, "A3 C4 F4", -9, 0.5);
     }},
    {"Dice1", -2, 0.2,
     [](Sketch& s) {
       // Each bounce comes sooner and softer than the one before.
       double at = 0, gap = 0.17, decibels = 0;
       for (double hertz : {560.0, 640.0, 520.0, 700.0, 600.0, 660.0, 620.0}) {
         s.Add(at, Block(hertz), decibels).Add(at, Glide(240, 170, 0.04), decibels - 6);
         // at moves by the old gap before the gap shrinks. The gaps are 170, 122, 88 ms and so on,
         // and the seventh bounce comes at 0.52 s, 10.8 dB softer than the first.
         at += gap, gap *= 0.72, decibels -= 1.8;
       }
     }},
    {"LootboxLanding", 0, 0.3,
     [](Sketch& s) {
       // Falls for a third of a second, lands with all its weight, and once more.
       s.Add(0, Breath(2600, 700, 0.36, 0.2), -12).Add(0, Glide(1250, 420, 0.34, 0.1), -19);
       s.Add(0.34, Glide(230, 70, 0.3), 3)
           .Add(0.34, Block(240), 2)
           .Add(0.35, Breath(600, 260, 0.22, 0.004), -5);
       s.Add(0.66, Block(330), -5).Add(0.66, Glide(240, 130, 0.1), -6).Add(0.8, Block(380), -13);
     }},
    {"Thunder", 1, 0.45,
     [](Sketch& s) {
       // More wonder than weather: three hops, a held breath, and it opens into light.
       s.Add(0, Breath(180, 700, 0.7, 0.3, 1.5), -3);
       for (const auto& [at, hertz] : {std::pair(0.22, 330.0), {0.38, 370.0}, {0.58, 420.0}}) {
         s.Add(at, Block(hertz), -6).Add(at, Glide(hertz / 2, hertz / 3, 0.06), -9);
       }
       // The first breath lasts 0.7 s, so the fall and the brighter breath take over just where it
       // ends.
       s.Add(0.7, Glide(420, 90, 0.35), 2).Add(0.7, Breath(500, 3200, 0.6, 0.01), -4);
       s.Chord(0.72, ElectricPiano, "F3 C4 G4 A4", -4, 0.9).Notes(0.72, 0.055, Bell, "F5 A5 C6 F6 A6 C7", -6);
     }},
    {"ReelTick", -15, 0,
     [](Sketch& s) { s.Add(0, Block(Pitch("C6")), -3).Add(0, Glide(700, 480, 0.02), -9); }},
    {"Jackpot", 2, 0.45,
     [](Sketch& s) {
       s.Notes(0, 0.09, Kalimba, "F4 A4 C5 F5")
           .Chord(0.38, Marimba, "A4 C5 F5", -1)
           .Chord(0.6, Marimba, "C5 D5 G5");
       s.Chord(0.82, Kalimba, "F4 C5 F5 A5").Chord(0.82, ElectricPiano, "F3 C4 G4 A4", -5, 1.2);
       s.Add(0.38, Kick(0, 0, 1), -6).Add(0.6, Kick(0, 0, 1), -6).Add(0.82, Kick(0, 0, 1), -3);
       // Gems without end.
       for (int i = 0; i < 14; i++) {
         // Steps of 3 through 5 names give C6, D6, F6, G6, A6 and then C6 again. The fourteenth
         // gem comes at 1.965 s, 7.8 dB below the first.
         const char* notes[]{"C6", "F6", "A6", "D6", "G6"};
         s.Add(0.86 + 0.085 * i, Bell(Pitch(notes[i * 3 % 5]), 0, 0.4), -9 - 0.6 * i);
       }
     }},
    {"CardOut", -5, 0.1, [](Sketch& s) { s.Add(0, Breath(1700, 500, 0.24, 0.05)); }},
    {"CardLanding", -5, 0.1,
     [](Sketch& s) {
       s.Add(0, Breath(1300, 600, 0.08, 0.003))
           .Add(0.005, Glide(420, 240, 0.08), -3)
           .Add(0.005, Marimba(Pitch("C5"), 0, 0.5), -14);
     }},
    {"Bottle1", -2, 0.25,
     [](Sketch& s) {
       s.Add(0, Glide(240, 760, 0.05, 0.003)).Add(0.09, Glide(420, 620, 0.08, 0.01), -4);
       s.Add(0.19, Glide(500, 740, 0.08, 0.01), -5).Add(0.27, Glide(620, 900, 0.07, 0.01), -6);
       s.Notes(0.3, 0.07, Kalimba, "D5 A5", -6);
     }},
    {"NuvelSound", 0, 0.4,
     [](Sketch& s) {
       s.Notes(0, 0.09, Bell, "C5 G5 D6", -2)
           .Chord(0.27, Kalimba, "A4 F5 A5", -4)
           .Add(0.36, Bell(Pitch("A6"), 0, 0.4), -14);
     }},
    {"BossTakingDamageSound1", -4, 0.15,
     [](Sketch& s) {
       s.Add(0, Glide(480, 220, 0.14)).Add(0, Block(420), -4).Add(0.03, Glide(880, 560, 0.12, 0.02), -11);
     }},
    {"BossTakingDamageSound2", -4, 0.15,
     [](Sketch& s) {
       // Unlike in the first of the two sounds, the late quiet tone rises instead of falling.
       s.Add(0, Glide(540, 250, 0.14)).Add(0, Block(500), -4).Add(0.03, Glide(700, 1050, 0.12, 0.02), -12);
     }},
    {"BossVictorySound", 1, 0.4,
     [](Sketch& s) {
       s.Notes(0, 0.12, Marimba, "F4 A4 C5").Chord(0.36, Marimba, "A4 F5").Notes(0.6, 0.12, Marimba, "D5 F5");
       s.Chord(0.84, Marimba, "C5 A5").Chord(0.84, Kalimba, "F4 C5 F5 A5", -3);
       s.Chord(0.36, ElectricPiano, "F3 C4 G4", -8, 0.4).Chord(0.84, ElectricPiano, "F3 C4 G4 A4", -6, 1.0);
       s.Add(0, Tom(0, 0, 1), -6).Add(0.36, Kick(0, 0, 1), -5).Add(0.84, Kick(0, 0, 1), -4);
       s.Notes(1, 0.08, Bell, "C6 D6 F6 A6", -12);
     }},
    {"BossDefeatSound", -1, 0.4,
     [](Sketch& s) {
       // Down the stairs, and a soft cushion at the bottom: try again.
       s.Notes(0, 0.2, Marimba, "A4 G4 F4").Notes(0, 0.2, ElectricPiano, "D4 C4 A3", -7, 0.18);
       s.Chord(0.66, ElectricPiano, "F3 A3 C4 G4", -5, 0.8).Notes(0.66, 0.22, Kalimba, "C4 F4", -4);
     }},
};

// ---------------------------------------------------------------- measures and files

struct Measure {
  double Seconds = 0;
  double Peak = 0;      // dBFS
  double Loudness = 0;  // ear-weighted: the whole of a piece of music, the loudest 0.4 s of an effect
  double Ends = 0;      // the larger of the first and the last sample, dBFS
  double Seam = 0;  // of a loop: bend of the wave where end meets beginning, against the usual bend around it
  std::array<double, 5> Bands{};  // share of the energy, in percent
};
constexpr std::array<double, 4> Edges{200, 800, 2000, 5000};

double Weighted(Samples sound, int rate, bool music) {
  // The sound is a copy, so the caller's stays as it was. The two filters raise the treble and
  // take away the lowest bass before the energy is summed.
  Run(Filter::HighShelf(1681.97, 0.7072, 4, rate), sound, music);
  Run(Filter::HighPass(38.1, rate, 0.5), sound, music);
  size_t window = music ? sound.size() : size_t(rate * 0.4);
  double sum = 0, loudest = 0;
  for (size_t i = 0; i < sound.size(); i++) {
    sum += sound[i] * sound[i];
    // Takes out what leaves the window, so that sum covers the last 0.4 s of an effect, which are
    // 8820 samples. In music the window is the whole piece, and this never happens.
    if (i >= window) sum -= sound[i - window] * sound[i - window];
    loudest = std::max(loudest, sum);
  }
  // Divided by the whole window even when the sound is shorter: 0.1 s counts 6 dB less than 0.4 s
  // of the same strength. The tiny summand keeps the result finite for silence.
  return 10 * std::log10(loudest / window + 1e-12) - 0.691;
}

Measure Take(const Samples& sound, bool music) {
  Measure measure;
  size_t count = sound.size();
  measure.Seconds = double(count) / FileRate;
  double total = 0;
  for (double x : sound) {
    measure.Peak = std::max(measure.Peak, std::abs(x));
    total += x * x;
  }
  measure.Peak = Decibels(measure.Peak);
  measure.Loudness = Weighted(sound, FileRate, music);
  measure.Ends = Decibels(std::max(std::abs(sound.front()), std::abs(sound.back())));

  auto bend = [&](size_t i) {
    // A second difference with indexes that wrap around: near 0 on a smooth wave, large at a jump
    // or a kink.
    return std::abs(sound[(i + count - 1) % count] - 2 * sound[i % count] + sound[(i + 1) % count]);
  };
  double usual = 0;
  constexpr size_t around = 400;
  // The average over 400 samples before the seam and 400 after it. Problems looks at the result
  // only for music, which is far longer than that.
  for (size_t i = count - around; i < count + around; i++) usual += bend(i) / (2 * around);
  measure.Seam = std::max(bend(count - 1), bend(count)) / (usual + 1e-6);

  double below = 0;
  for (size_t band = 0; band < measure.Bands.size(); band++) {
    double energy = 0;
    if (band < Edges.size()) {
      Samples part = sound;
      // Two sections with these q make one steeper low-pass that stays flat up to its edge.
      for (double q : {0.541, 1.307}) Run(Filter::LowPass(Edges[band], FileRate, q), part, music);
      for (double x : part) energy += x * x;
    } else {
      energy = total;
    }
    // energy is everything below this edge, so what lay below the last one is taken off: 30
    // percent below 200 Hz and 75 below 800 make bands of 30 and 45. The filters overlap a little,
    // and max catches a difference just under zero.
    measure.Bands[band] = std::max(0.0, 100 * (energy - below) / total);
    below = energy;
  }
  return measure;
}

constexpr double MusicLoudness = -26, EffectLoudness = -22, PeakLimit = -3;

std::string Problems(const Measure& measure, bool music) {
  std::string problems;
  if (measure.Peak > PeakLimit) problems += " too loud a peak;";
  // A loop is heard without a beginning or an end, so music is judged by its seam and effects by
  // their ends.
  if (music && measure.Seam > 1.5) problems += " clicks where it loops;";
  if (music && measure.Bands[3] > 4) problems += " tires the ears;";
  if (music && std::abs(measure.Loudness - MusicLoudness) > 1) problems += " uneven;";
  if (!music && measure.Ends > -50) problems += " clicks at an end;";
  if (!music && measure.Seconds > 3) problems += " too long;";
  return problems;
}

// To the rate of the files, at the asked loudness. Peaks are bent softly below the limit.
Samples Master(Samples sound, bool music, double loudness) {
  // Four sections make one steep low-pass. It has to run before every other sample is dropped:
  // half of FileRate is 11025 Hz, and what lies above that would fold back.
  for (double q : {0.51, 0.601, 0.9, 2.563}) Run(Filter::LowPass(9000, Rate, q), sound, music);
  Samples half(sound.size() / 2);
  for (size_t i = 0; i < half.size(); i++) half[i] = sound[2 * i];
  // Measured after halving and at the rate of the files, just as Take does it later. A sound at
  // -30 that should have -22 gets 8 dB, a factor of 2.51.
  double gain = Level(loudness - Weighted(half, FileRate, music));
  // limit is -3.3 dB or 0.684, and knee is 0.479. The 0.3 dB keep the peaks clear of the check in
  // Problems.
  double limit = Level(PeakLimit - 0.3), knee = limit * 0.7;
  for (double& x : half) {
    double size = std::abs(x * gain);
    // Below the knee nothing changes. Above it the curve goes on with the same slope and nears
    // limit without passing it: a size of 1 becomes 0.681.
    if (size > knee) size = knee + (limit - knee) * std::tanh((size - knee) / (limit - knee));
    x = std::copysign(size, x);
  }
  return half;
}

template <class T>
void Put(std::ofstream& file, T value) {
  // Lowest byte first, as the format wants it, whatever the order of the machine. Callers name T,
  // because it decides how many bytes are written.
  for (size_t i = 0; i < sizeof(T); i++) file.put(char(value >> (8 * i)));
}

void Write(const std::filesystem::path& path, const Samples& sound) {
  std::ofstream file(path, std::ios::binary);
  uint32_t bytes = sound.size() * 2;
  // All fields up to the samples make 44 bytes, and Read counts on that. 36 of them follow the
  // first length field, which has to include them.
  file << "RIFF", Put<uint32_t>(file, 36 + bytes), file << "WAVEfmt ", Put<uint32_t>(file, 16);
  Put<uint16_t>(file, 1), Put<uint16_t>(file, 1);  // plain samples, one channel
  Put<uint32_t>(file, FileRate), Put<uint32_t>(file, FileRate * 2), Put<uint16_t>(file, 2),
      Put<uint16_t>(file, 16);
  file << "data", Put<uint32_t>(file, bytes);
  // Master keeps the samples between -1 and 1, so the product fits into 16 bits. The step over
  // int16_t gives negative numbers their two's complement.
  for (double x : sound) Put<uint16_t>(file, uint16_t(int16_t(std::lround(x * 32767))));
  // A file that couldn't be opened fails here too, since the stream keeps its error.
  if (!file.flush()) throw std::runtime_error("Can't write " + path.string());
}

// Reads what Write wrote.
Samples Read(const std::filesystem::path& path) {
  std::ifstream file(path, std::ios::binary);
  std::string bytes(std::istreambuf_iterator<char>(file), {});
  if (bytes.size() <= 44) throw std::runtime_error("No sound in " + path.string());
  Samples sound;
  // Skips the header by its length without looking at it, so this works only for files laid out as
  // Write does it. A single byte left at the end is ignored.
  for (size_t i = 44; i + 1 < bytes.size(); i += 2)
    sound.push_back(int16_t(uint8_t(bytes[i]) | uint8_t(bytes[i + 1]) << 8) / 32767.0);
  return sound;
}

bool Report(const std::filesystem::path& folder) {
  std::printf("%-24s %7s %7s %7s %7s %6s   %s\n", "", "seconds", "peak", "loud", "ends", "seam",
              "energy: <200  <800  <2k  <5k  more (%)");
  bool good = true;
  auto line = [&](const std::string& name, bool music) {
    // Read from the disk even when the files were just made, so both ways of running the program
    // measure the same thing.
    Measure m = Take(Read(folder / (name + ".wav")), music);
    std::string problems = Problems(m, music);
    good = good && problems.empty();
    std::printf("%-24s %7.2f %7.1f %7.1f ", name.c_str(), m.Seconds, m.Peak, m.Loudness);
    music ? std::printf("%7s %6.2f ", "", m.Seam) : std::printf("%7.1f %6s ", m.Ends, "");
    std::printf("%7s", "");
    for (double share : m.Bands) std::printf(" %5.1f", share);
    std::printf("%s\n", problems.c_str());
  };
  for (const Tune* tune : {&MainSoundtrack, &BossSound}) line(tune->Name, true);
  for (const Effect& effect : Effects) line(effect.Name, false);
  return good;
}

}  // namespace

int main(int count, char** arguments) try {
  std::filesystem::path folder = "content/sounds";
  if (count < 2 || std::strcmp(arguments[1], "--report") != 0) {
    std::filesystem::create_directories(folder);
    for (const Tune* tune : {&MainSoundtrack, &BossSound}) {
      // Anew for each file, so that a change to one sound leaves the chance in the others as it
      // was.
      Dice.seed(1);
      Write(folder / (tune->Name + ".wav"), Master(Play(*tune), true, MusicLoudness));
    }
    for (const Effect& effect : Effects) {
      Dice.seed(1);
      Sketch sketch;
      effect.Draw(sketch);
      // The loudness of the effect is added to the common one: Button with -14 aims at -36.
      Write(folder / (effect.Name + ".wav"),
            Master(sketch.Finish(effect.Echo), false, EffectLoudness + effect.Loudness));
    }
  }
  return Report(folder) ? 0 : 1;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
