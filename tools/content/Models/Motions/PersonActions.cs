namespace ContentBuilder.Models.Motions;

/// <summary>Which motion belongs to which of the game's action numbers. Weapons share their blows.</summary>
public static class PersonActions
{
    public static readonly (int Number, string Motion)[] All = [
        (0, "stand"), (1, "walk"), (2, "lie"), (3, "fall"), (4, "slash"), (5, "chop"), (6, "punch"), (7, "ready"), (8, "ready"), (9, "ready"),
        (10, "sit_down"), (11, "sit"), (12, "stand_up"), (13, "hit"), (14, "cast"), (15, "gather"), (16, "release"), (17, "lower"), (18, "thrust"), (19, "chop"),
        (20, "wave"), (21, "bow"), (22, "ready"), (23, "slash"), (24, "thrust"), (25, "hit"), (26, "lie"), (27, "fall"), (28, "open"), (29, "stand"), (30, "ready"),
        .. Enumerable.Range(31, 8).Select(static n => (n, (n % 3) switch { 0 => "slash", 1 => "chop", _ => "thrust" })),
        (39, "punch"), (40, "cast"), (41, "cast"), (42, "release"), (43, "release"), (44, "run"), (45, "bow"), (46, "cheer"), (47, "thrust"), (48, "wave"), (49, "ready"),
        (50, "slash"), (51, "chop"), (52, "punch"), (53, "release"), (54, "release"), (55, "release"), (56, "release"), (57, "cast"), (58, "gather"), (59, "release"),
        (63, "cheer"), (64, "clap"), (65, "dance"), (66, "talk"), (67, "wave"), (68, "bow"), (69, "sit"), (70, "cheer"), (71, "clap"), (72, "dance"),
        (86, "punch"), (87, "punch"), (88, "punch"), (89, "jump_start"), (90, "jump"), (91, "jump_end"),
        (103, "stand"), (167, "jump_start"), (168, "jump"), (169, "jump_end")];
}
