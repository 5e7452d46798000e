/*
 * Maps action numbers to motion names. The table s_motions keeps one row per motion with the
 * numbers that play it, Spread turns such rows into flat pairs, and All holds the result for
 * lookups by number. The names are those of the sketches in PersonMotions.All, so renaming a
 * motion means changing both places. Its carry sketch has no number here.
 */
namespace ContentBuilder.Models.Motions;

/// <summary>Which of the game's action numbers each motion plays. Weapons share their blows, and skills borrow them.</summary>
public static class PersonActions
{
    /// <summary>
    /// Together the rows hold the numbers 0 to 169, each of them once. No code checks this, so a
    /// new number must not be in another row already. The field stands above All because static
    /// initializers run in the order of the text, and All reads it.
    /// </summary>
    private static readonly (string Motion, int[] Numbers)[] s_motions = [
        ("stand", [0, 29, 48, 60, 103, 112]), ("walk", [1, 104]), ("run", [44]), ("talk", [61]),
        ("lie", [2, 26]), ("fall", [3, 27]), ("get_up", [77, 78]), ("hit", [13]), ("stagger", [25]),
        ("sit_down", [10]), ("sit", [11]), ("stand_up", [12]), ("open", [28]),
        ("jump_start", [89, 167]), ("jump", [90, 168]), ("jump_end", [91, 169]),

        ("ready", [7, 74]), ("ready_staff", [8]), ("ready_twin", [9, 49, 75]), ("ready_far", [22]), ("ready_shield", [30]),
        ("slash", [4, 35, 98, 120, 132, 142]), ("slash_left", [6, 121, 143]), ("backhand", [36, 47, 51, 122, 133, 144]),
        ("chop", [5, 19, 123, 134, 145]), ("slant", [23, 31, 124, 135, 146]), ("rise", [24, 34, 55, 125, 136, 147, 155]),
        ("thrust", [38, 53, 126, 137, 148, 156]), ("leap", [33, 43, 127, 138, 149, 157, 162]), ("whirl", [32, 37, 54, 128, 139, 150, 158, 163]),
        ("punch", [39, 140]), ("throw", [50]), ("throw_left", [52]), ("shoot", [18]), ("loose", [86, 87, 152, 153]), ("loose_high", [88, 154]),

        ("cast", [14, 40]), ("cast_high", [41, 57, 79]), ("gather", [15, 58]), ("lower", [17]),
        ("release", [16, 42, 129, 151]), ("summon", [56, 59, 141, 159, 165]),

        ("wave", [20, 73]), ("bow", [21]), ("droop", [45]), ("proud", [46]), ("look_about", [62, 76]),
        ("welcome", [63, 80]), ("fury", [64]), ("kneel", [65, 81]), ("puzzle", [66]), ("salute", [67, 82]), ("boast", [68, 83]), ("shy", [69]),
        ("clap", [70]), ("cheer", [71]), ("spin", [72, 84]), ("pray", [94]), ("triumph", [85, 95]), ("dance", [96, 115]),
        ("startle", [99]), ("cry", [100]), ("laugh", [101]), ("sleep", [102]), ("selfie", [106]),
        ("pose_point", [92, 116]), ("pose_heart", [117]), ("pose_star", [93, 118]), ("pose_cheek", [119]),
        ("flip", [131]), ("head_bang", [160]), ("tantrum", [161]), ("pet", [164]),

        ("dash", [97]), ("skip", [113, 114]), ("moonwalk", [130]), ("waddle", [166]),
        ("zombie", [109, 110]), ("zombie_walk", [111]), ("tread", [108]), ("swim", [105, 107])];

    public static (int Number, string Motion)[] All { get; } = Spread(s_motions);

    /// <summary>
    /// Row order and the order within a row are kept: ("walk", [1, 104]) gives (1, "walk"), (104,
    /// "walk"). A row without numbers gives nothing.
    /// </summary>
    public static (int Number, string Motion)[] Spread((string Motion, int[] Numbers)[] motions) =>
        [.. motions.SelectMany(static m => m.Numbers.Select(number => (number, m.Motion)))];
}
