namespace yxMobile;

/// <summary>Whom the player has chosen, as the screen shows it.</summary>
/// <param name="Group">One of the OBJECT_GROUP constants; 0 or -1 for nobody.</param>
/// <param name="EmotionIcon">-1 for none.</param>
public readonly record struct TargetInfo(int Group, int Id, int Hp, int MostHp, string Name, int Level, int EmotionIcon, string PlatformViewId)
{
    /// <summary>Nobody.</summary>
    public static readonly TargetInfo None = new(0, 0, 0, MostHp: 1, "", 0, 0, "");
}
