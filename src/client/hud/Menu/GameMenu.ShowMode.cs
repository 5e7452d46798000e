namespace drawLib;

public sealed partial class GameMenu
{
    /// <summary>The size of the main screen.</summary>
    public enum MainScreenShowMode
    {
        Normal, Small
    }
}
