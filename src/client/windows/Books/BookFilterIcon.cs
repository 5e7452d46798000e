/*
 * Builds a clickable card for one class and fills it with the name, picture and colour that belong
 * to its class bit. BookFilterDialog.Open clears its grid, calls Create for each class on offer
 * and then SetParam once on the new icon. The callback given there sets the filter and closes the
 * dialog.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>One class of the filter.</summary>
public sealed class BookFilterIcon : Behaviour
{
    private const int Width = 152, IconSize = 48;

    /// <summary>The text with the name of each class, and its icon.</summary>
    private static readonly Dictionary<int, FilterItemInfo> m_classMapping = new()
    {
        [CLASS_BIT_ALL] = new(2116, "ICN_JOB_003_TEST"),
        [1] = new(657, "ICN_JOB_000_FIGHTER"),
        [2] = new(658, "ICN_JOB_001_WIZARD"),
        [4] = new(659, "ICN_JOB_002_CLERIC"),
        [16] = new(661, "ICN_JOB_004_THIEF"),
        [32] = new(662, "ICN_JOB_005_GUARDIAN"),
        [64] = new(663, "ICN_JOB_009_ASSASSIN"),
        [128] = new(664, "ICN_JOB_008_BISHOP"),
        [256] = new(665, "ICN_JOB_007_WARLOCK"),
        [512] = new(666, "ICN_JOB_006_MAGICKNIGHT"),
        [1024] = new(667, "ICN_JOB_010_MONK"),
        [2048] = new(668, "ICN_JOB_012_DGBUSTER"),
        [4096] = new(669, "ICN_JOB_011_DGLANCER"),
        [8192] = new(670, "ICN_JOB_013_DGSABER"),
        [0x4000] = new(671, "ICN_JOB_014_SAMURAI"),
        [0x8000] = new(672, "ICN_JOB_015_NINJA"),
    };

    private readonly Flow _card;
    private readonly Sprite _icon;
    private readonly Label _name;

    private BookFilterIcon(Flow card)
    {
        _card = card;
        _icon = card.Icon("Icon", size: IconSize).Aligned(Pivot.Centre);
        _name = card.Text("Name", style: TextStyle.Small).Aligned(Pivot.Centre);
        Button = card.Clickable();
    }

    /// <summary>
    /// Stays 0 until SetParam has found the class in m_classMapping.
    /// </summary>
    public int JobBit { get; private set; }

    public Button Button { get; }

    /// <summary>A class without an entry leaves the icon empty.</summary>
    /// <param name="selected">Its pages are shown now.</param>
    public void SetParam(int jobBit, bool selected, Action callback)
    {
        // Leaves before the click handler is added, so a card of an unknown class does nothing
        // when pressed. A class added to the dialog's list needs an entry in m_classMapping too.
        if (!m_classMapping.TryGetValue(jobBit, out FilterItemInfo? info))
        {
            return;
        }
        (_name.Text, _icon.SpriteName, JobBit) = (Util.getGameMessage(info.m_nameIndex), info.m_nameSprite, jobBit);
        _card.Ground = selected ? Ground.Chosen : Ground.Well;
        // Added to the handlers, not put in place of them: a second SetParam on the same icon
        // would make one click run both callbacks.
        Button.OnClick.Add(callback);
    }

    /// <summary>
    /// The way to get an icon, as the constructor is private: it lays out the card and hangs the
    /// behaviour on the card's own node.
    /// </summary>
    internal static BookFilterIcon Create(Flow grid)
    {
        Flow card = grid.Column("Class", Sizes.Hair).On(Ground.Well).Padded(Sizes.Hair, Sizes.Small).Holding(Pivot.Centre).Wide(Width);
        return card.Node.Add(new BookFilterIcon(card));
    }

    private sealed record FilterItemInfo(int m_nameIndex, string m_nameSprite);
}
