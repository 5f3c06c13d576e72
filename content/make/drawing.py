"""The pen of all pictures: colours with their shade and outline, smooth paths, a canvas that writes SVG.

Every shape is turned, scaled and mirrored here, in numbers. So outlines keep one width whatever the size
of a part, the light always falls from the upper left, and the files use only what the game's renderer draws.
"""
import colorsys
import math
from contextlib import contextmanager

PLUM = "#4A2B45"
CREAM = "#FFF3D6"


# Colours

def rgb(color):
    return [int(color[i:i + 2], 16) / 255 for i in (1, 3, 5)]


def to_hex(parts):
    return "#" + "".join(f"{round(255 * min(1, max(0, part))):02X}" for part in parts)


def mix(a, b, share):
    return to_hex([x + (y - x) * share for x, y in zip(rgb(a), rgb(b))])


def shade(color):
    return mix(color, PLUM, .2)


def light(color):
    return mix(color, CREAM, .45)


def outline(color):
    _, lightness, _ = colorsys.rgb_to_hls(*rgb(color))
    hue, _, saturation = colorsys.rgb_to_hls(*rgb(mix(color, PLUM, .3)))
    return to_hex(colorsys.hls_to_rgb(hue, .17 + .19 * lightness, min(.62, saturation * .9 + .08)))


# Paths: a list of (command, points); commands M, L, C and Z, always absolute

class Path:
    def __init__(self, steps):
        self.steps = steps

    def map(self, change):
        return Path([(step, [change(*point) for point in points]) for step, points in self.steps])

    def __add__(self, other):
        return Path(self.steps + other.steps)

    def moved(self, dx, dy):
        return self.map(lambda x, y: (x + dx, y + dy))

    def scaled(self, sx, sy=None, cx=0, cy=0):
        sy = sx if sy is None else sy
        return self.map(lambda x, y: (cx + (x - cx) * sx, cy + (y - cy) * sy))

    def turned(self, degrees, cx=0, cy=0):
        c, s = math.cos(math.radians(degrees)), math.sin(math.radians(degrees))
        return self.map(lambda x, y: (cx + (x - cx) * c - (y - cy) * s, cy + (x - cx) * s + (y - cy) * c))

    def mirrored(self, cx=0):
        return self.scaled(-1, 1, cx)

    def box(self):
        spots, last = [], None
        for step, points in self.steps:
            if step == "C":
                a, (b, c, d) = last, points
                for t in (.25, .5, .75, 1):
                    u = 1 - t
                    spots.append(tuple(u**3 * a[i] + 3 * u * u * t * b[i] + 3 * u * t * t * c[i]
                                       + t**3 * d[i] for i in (0, 1)))
            else:
                spots += points
            last = points[-1] if points else last
        xs, ys = zip(*spots)
        return min(xs), min(ys), max(xs), max(ys)

    def __str__(self):
        return "".join(step + " ".join(f"{number(x)} {number(y)}" for x, y in points) for step,
                       points in self.steps)


def number(value):
    return f"{round(value, 1) + 0:g}"


def smooth(points, closed=True, tension=1):
    """A soft curve through the points."""
    count = len(points)

    def at(i):
        return points[i % count] if closed else points[min(count - 1, max(0, i))]

    steps = [("M", [points[0]])]
    for i in range(count if closed else count - 1):
        before, a, b, after = at(i - 1), at(i), at(i + 1), at(i + 2)
        k = tension / 6
        steps.append(("C", [(a[0] + (b[0] - before[0]) * k, a[1] + (b[1] - before[1]) * k),
                            (b[0] - (after[0] - a[0]) * k, b[1] - (after[1] - a[1]) * k), b]))
    return Path(steps + ([("Z", [])] if closed else []))


def both(half):
    """A closed outline from its right half, given from top to bottom."""
    return smooth(half + [(-x, y) for x, y in reversed(half) if x > .01])


def poly(points, radius=0, closed=True):
    """Straight edges with round corners; a corner may carry its own radius as a third number."""
    count, steps = len(points), []
    for i, point in enumerate(points):
        x, y = point[:2]
        r = point[2] if len(point) > 2 else radius
        if not closed and i in (0, count - 1):
            r = 0
        ends = []
        for other in (points[i - 1], points[(i + 1) % count]):
            length = math.dist((x, y), other[:2]) or 1
            share = min(r, length / 2) / length
            ends.append((x + (other[0] - x) * share, y + (other[1] - y) * share))
        steps.append(("L" if steps else "M", [ends[0]]))
        if r:
            steps.append(("C", [((ends[0][0] + 2 * x) / 3, (ends[0][1] + 2 * y) / 3),
                                ((ends[1][0] + 2 * x) / 3, (ends[1][1] + 2 * y) / 3), ends[1]]))
    return Path(steps + ([("Z", [])] if closed else []))


def oval(cx, cy, rx, ry=None, turn=0):
    ry = rx if ry is None else ry
    k = .5523
    path = Path([("M", [(rx, 0)]), ("C", [(rx, ry * k), (rx * k, ry), (0, ry)]),
                 ("C", [(-rx * k, ry), (-rx, ry * k), (-rx, 0)]),
                 ("C", [(-rx, -ry * k), (-rx * k, -ry), (0, -ry)]),
                 ("C", [(rx * k, -ry), (rx, -ry * k), (rx, 0)]), ("Z", [])])
    return path.turned(turn).moved(cx, cy)


def rect(x, y, width, height, radius=0):
    return poly([(x, y), (x + width, y), (x + width, y + height), (x, y + height)], radius)


def star(cx, cy, outer, inner=None, tips=5, turn=0, radius=None):
    inner = outer * .5 if inner is None else inner
    points = []
    for i in range(2 * tips):
        r, angle = (inner if i % 2 else outer), math.radians(turn - 90 + 180 * i / tips)
        points.append((cx + r * math.cos(angle), cy + r * math.sin(angle)))
    return poly(points, outer * .16 if radius is None else radius)


def line(*points):
    return smooth(list(points), closed=False)


def ring(cx, cy, radius, start, end):
    """An arc of a circle, in degrees, clockwise from the right."""
    steps = max(2, int(abs(end - start) / 30) + 1)
    angles = [math.radians(start + (end - start) * i / steps) for i in range(steps + 1)]
    return line(*[(cx + radius * math.cos(a), cy + radius * math.sin(a)) for a in angles])


# The canvas

class Canvas:
    def __init__(self, width, height, left=0, top=0, line_width=5, silhouette=None):
        self.width, self.height, self.left, self.top = width, height, left, top
        self.line_width = line_width
        self.silhouette = silhouette
        self.haze = None
        self.parts, self.gradients, self.changes, self.drawn = [], [], [], []

    @contextmanager
    def moved(self, dx=0, dy=0, scale=1, turn=0, mirror=False, wide=1):
        """Everything drawn inside is mirrored, turned and scaled about (0, 0), then moved."""
        self.changes.append(lambda path: path.scaled(-wide if mirror else wide,
                                                     1).turned(turn).scaled(scale).moved(dx, dy))
        yield self
        self.changes.pop()

    @contextmanager
    def hazy(self, color, share):
        """Far things take on the colour of the air."""
        before, self.haze = self.haze, (color, share)
        yield self
        self.haze = before

    def _place(self, path):
        for change in reversed(self.changes):
            path = change(path)
        return path

    def _write(self, path, **style):
        x0, y0, x1, y1 = path.box()
        edge = float(style.get("stroke_width", 0)) / 2
        self.drawn.append((x0 - edge, y0 - edge, x1 + edge, y1 + edge))
        if self.haze:
            style = {key: mix(value, *self.haze) if str(value).startswith("#") else value for key,
                     value in style.items()}
        self.parts.append(f'<path d="{path}"' + "".join(f' {k.replace("_", "-")}="{v}"' for k,
                                                        v in style.items() if v is not None) + "/>")

    def solid(self, path, color, depth=.13, width=None, edge=None):
        """A body: outline, shade at the lower right, and its colour."""
        path, width = self._place(path), width or self.line_width
        if self.silhouette:
            return self._write(path, fill=self.silhouette, stroke=self.silhouette, stroke_width=number(width))
        x0, y0, x1, y1 = path.box()
        size = min(x1 - x0, y1 - y0)
        flat = size < 3 * width or not depth
        self._write(path, fill=color if flat else shade(color), stroke=edge or outline(color),
                    stroke_width=number(width))
        if not flat:
            inset, dark = width * .45, size * depth
            sx = (x1 - x0 - 2 * inset - dark * .8) / (x1 - x0)
            sy = (y1 - y0 - 2 * inset - dark) / (y1 - y0)
            self._write(path.map(lambda x, y: (x0 + inset + (x - x0) * sx, y0 + inset + (y - y0) * sy)),
                        fill=color)

    def glass(self, path, color, opacity=.35):
        """Something to look through, with a gleam; a silhouette shows it whole."""
        if self.silhouette:
            return self.solid(path, color)
        path = self._place(path)
        x0, y0, x1, y1 = path.box()
        self._write(path, fill=color, fill_opacity=opacity, stroke=outline(color),
                    stroke_width=number(self.line_width))
        gleam = ring((x0 + x1) / 2, (y0 + y1) / 2, min(x1 - x0, y1 - y0) * .4, 195, 240)
        self._write(gleam, fill="none", stroke="#FFFFFF", stroke_width=number((x1 - x0) * .05),
                    stroke_opacity=.9)

    def flat(self, path, color, opacity=None):
        """A patch of colour without outline; a silhouette doesn't show it."""
        if not self.silhouette:
            self._write(self._place(path), fill=color, fill_opacity=opacity)

    def stroke(self, path, color, width=None, opacity=None):
        """A drawn line; a silhouette doesn't show it."""
        if not self.silhouette:
            self._write(self._place(path), fill="none", stroke=color,
                        stroke_width=number(width or self.line_width), stroke_opacity=opacity)

    def tube(self, path, color, width, edge=None):
        """A thick line with an outline: tails, arms, straps, poles."""
        path = self._place(path)
        full = width + 2 * self.line_width
        if self.silhouette:
            return self._write(path, fill="none", stroke=self.silhouette, stroke_width=number(full))
        self._write(path, fill="none", stroke=edge or outline(color), stroke_width=number(full))
        self._write(path, fill="none", stroke=color, stroke_width=number(width))

    def gradient(self, *colors, round=False, aside=False):
        """A fill of several colours, downwards, to the right (aside) or from the middle outwards; (color, .5) lets
        half shine through."""
        name, stops = f"g{len(self.gradients)}", ""
        for i, color in enumerate(colors):
            color, opacity = color if isinstance(color, tuple) else (color, 1)
            offset = f"{i / (len(colors) - 1):.3g}"
            stops += f'<stop offset="{offset}" stop-color="{color}" stop-opacity="{opacity}"/>'
        line = 'x1="0" y1="0" x2="1" y2="0"' if aside else 'x1="0" y1="0" x2="0" y2="1"'
        kind, place = ("radial", 'cx=".5" cy=".5" r=".5"') if round else ("linear", line)
        self.gradients.append(f'<{kind}Gradient id="{name}" {place}>{stops}</{kind}Gradient>')
        return f"url(#{name})"

    def fit(self, draw):
        """Draws the picture a little smaller or to the side, if it would reach beyond the frame."""
        trial = Canvas(self.width, self.height, self.left, self.top, self.line_width)
        draw(trial)
        x0, y0, x1, y1 = (pick(edge) for pick, edge in zip((min, min, max, max), zip(*trial.drawn)))
        free = self.width / 80 + self.line_width / 4
        left, right = self.left + free, self.left + self.width - free
        top, bottom = self.top + free, self.top + self.height - free
        scale = min(1, (right - left) / (x1 - x0), (bottom - top) / (y1 - y0))
        aside = max(0, left - x0 * scale) - max(0, x1 * scale - right)
        down = max(0, top - y0 * scale) - max(0, y1 * scale - bottom)
        with self.moved(aside, down, scale):
            draw(self)
        return self

    def save(self, path):
        path.parent.mkdir(parents=True, exist_ok=True)
        defs = f"<defs>{''.join(self.gradients)}</defs>\n" if self.gradients else ""
        body = "\n".join(self.parts)
        view = " ".join(number(side) for side in (self.left, self.top, self.width, self.height))
        path.write_text(f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{view}">\n{defs}'
                        f'<g stroke-linejoin="round" stroke-linecap="round">\n{body}\n</g>\n</svg>\n')
