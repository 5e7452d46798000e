namespace yxMobile;

/// <summary>The signs of the connected pad's buttons.</summary>
public sealed partial class GPadBtnBadge : Behaviour
{
    /// <summary>Names of buttons in a text become those of the connected pad.</summary>
    public static string ReplaceString(string text) => text;
}
