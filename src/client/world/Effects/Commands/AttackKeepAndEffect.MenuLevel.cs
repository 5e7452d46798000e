using System.Globalization;

namespace gameMainParts;

/// <summary>Sets how much of the menu the character has opened, for a game master.</summary>
public sealed partial class AttackKeepAndEffect
{
    private const int MenuLevelGroup = 0x20100710;
    internal const string TextParameter = "action_param_string=";

    /// <param name="exParam">Level, sub-level, and "false" when the guidance of the new level is not wanted, with colons between them.</param>
    private void notifyGMSetMenuLevel(Vector3D pos, int jumpCounter, int actionGroupId, int actionId, int actionParam1, int actionParam2,
        int actionParam3, long actionParam4, int targetGroup, int targetId, string exParam, string actionName)
    {
        const int first = 1, last = 9, reset = 100, pastEverySubLevel = 99999;
        string text = Utilzq3d.urlDecode(exParam).Replace(TextParameter, "");
        if (text.Length == 0)
        {
            return;
        }
        string[] parts = text.Split(':');
        int level = Number(parts[0]) ?? first, subLevel = Number(parts.ElementAtOrDefault(1)) ?? 0;
        bool resets = level == 0 && subLevel == reset;
        if (level is < first or > last && !resets)
        {
            return;
        }
        subLevel = level == last ? 0 : subLevel;

        (int pitch, int turn) = Game.CameraAngles;
        Requests.clientActionCommandExNotifyNetOnly(pos, jumpCounter, actionGroupId, actionId, 0, 0, 0, 0, targetGroup, targetId, pitch, turn, exParam);
        Game.m_myStatus.SetMenuLevel(level);
        Game.m_myStatus.SetMenuSubLevel(subLevel);

        // The guidance starts when the level rises above the one that was seen last.
        if (resets)
        {
            (MenuNavi.Level, MenuNavi.SubLevel) = (0, 0);
        }
        else if (parts.ElementAtOrDefault(2) != "false")
        {
            (MenuNavi.Level, MenuNavi.SubLevel) = subLevel >= 1 ? (level, subLevel - 1) : (level - 1, level > first ? pastEverySubLevel : subLevel);
        }
    }

    private static int? Number(string? text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : null;
}
