import Style
import Ui

// Something that a membership gives, on its colour.
RewardRow {
    property ImageElement ground
    color: ground.tint
    ink: Theme.buttonOf(color).text
}
