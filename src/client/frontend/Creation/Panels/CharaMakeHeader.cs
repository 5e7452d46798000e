/*
 * Builds one tab for each step with an arrow on either side, and reports the wanted step through
 * OnClickCallback. A click changes nothing here: the tabs and arrows follow only when Select is
 * called with the new step. Select does not invoke the callback, so a handler may call it without
 * a loop.
 */
using static orv.DisplayKeyCode;

namespace yxMobile;

/// <summary>The tabs of the steps. Q, E and the shoulder buttons go to the neighbours.</summary>
public sealed class CharaMakeHeader
{
    private const int TabWidth = 64;

    /// <summary>
    /// In the order of ClickType, whose values index it; a new step needs its icon at the same
    /// place.
    /// </summary>
    private static readonly string[] s_icons = ["glyph_account", "glyph_emoticon-happy", "glyph_face-woman", "glyph_sword", "glyph_pencil"];

    private readonly Flow m_area;
    private readonly Button m_buttonL, m_buttonR;
    private readonly List<ButtonSkin> _tabs = [];
    /// <summary>
    /// The arrows count from here. Until the first Select it is Sex, the value 0.
    /// </summary>
    private ClickType _present;

    public CharaMakeHeader(Flow parent, BaseFrameBehaviour screen)
    {
        // It keeps its room while it is hidden, so that the window stays in its place.
        m_area = parent.Row("HeaderRoom").High(Sizes.Button).Row("Header", Sizes.Hair).Holding(Pivot.Centre).Grow();
        m_buttonL = Arrow("Before", "glyph_chevron-left", -1, KEY_Q, PAD_L1);
        foreach (ClickType type in Enum.GetValues<ClickType>())
        {
            Button tab = m_area.IconButton($"Tab{type}", s_icons[(int)type], size: Sizes.Button).Wide(TabWidth);
            tab.OnClick.Add(() => OnClickCallback?.Invoke(type));
            _tabs.Add(tab.Node.Get<ButtonSkin>()!);
        }
        m_buttonR = Arrow("After", "glyph_chevron-right", 1, KEY_E, PAD_R1);

        Button Arrow(string name, string icon, int step, params DisplayKeyCode[] keys)
        {
            // Each arrow has a room of fixed width, so the tabs do not shift when the arrow hides.
            Button arrow = m_area.Row($"{name}Room").Holding(Pivot.Centre).Wide(Sizes.TouchLeast).High(Sizes.Button)
                .IconButton(name, icon, size: Sizes.SmallButton);
            // Reads the step at the click: from Hair, 2, the left arrow asks for Face, 1. The sum
            // is not checked here; Select hides the arrow that would lead past either end.
            arrow.OnClick.Add(() => OnClickCallback?.Invoke(_present + step));
            arrow.Node.OnKey(screen, () => arrow.OnClick.Run(), keys);
            return arrow;
        }
    }

    public enum ClickType
    {
        Sex, Face, Hair, Job, Name
    }

    public Action<ClickType>? OnClickCallback { get; set; }

    public bool disp
    {
        get => m_area.Node.Active;
        set => m_area.SetShown(value);
    }

    public void Select(ClickType tab)
    {
        _present = tab;
        for (int i = 0; i < _tabs.Count; i++)
        {
            _tabs[i].Kind = i == (int)tab ? ButtonKind.Paper : ButtonKind.Plain;
        }
        m_buttonL.SetShown(tab != ClickType.Sex);
        m_buttonR.SetShown(tab != ClickType.Name);
    }
}
