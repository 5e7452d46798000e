/*
 * Builds the bar once in its constructor, then leaves each slot to draw itself from
 * ShortcutManager2, which holds the palettes. Started puts in the palette number and fills the
 * slots; later changes come through setPalletNo and makeShortcut. Uses by index go through SlotAt
 * to a ShortcutItem, while the switch button asks the manager for the next palette. Frame decides
 * whether the window is visible and which slot may tell its guide text. The message plate and the
 * cancel button live in the same window and call back into this bar.
 */
using static orv.DisplayKeyCode;

namespace yxMobile;

/// <summary>The bar of shortcuts on the main screen: the slots of the current palette, and the switch to the next.</summary>
public sealed class ShortcutControl : Behaviour
{
    /// <summary>
    /// Slot ids count from 0, so -1 cannot be taken for a slot in makeShortcut.
    /// </summary>
    public const int AllSlots = -1;

    /// <summary>
    /// A slot 56 high grows to about 65 at 1.16, which still fits into ActiveHeight.
    /// </summary>
    private const float ACTIVE_SCALE = 1.16f, ActiveSeconds = 0.1f;
    private const int SlotGap = 6, SwitchNumberSize = 24;

    /// <summary>The room that the bar needs while it is enlarged.</summary>
    private const int ActiveWidth = 634, ActiveHeight = 66;

    /// <summary>What the pad presses for each slot while the bar is active.</summary>
    private static readonly DisplayKeyCode[] s_padButtons = [KEY_LEFT, KEY_UP, KEY_RIGHT, KEY_DOWN, PAD_WEST, PAD_NORTH, PAD_EAST, PAD_SOUTH];

    /// <summary>
    /// Not enough by itself: Frame also wants a game menu with no guide mode running and no attack
    /// tutorial.
    /// </summary>
    public bool dispFlag;

    private readonly Node m_windowObj, m_shortcutRoot;
    private readonly Sprite m_switchNumSprite;
    private readonly PressPop m_switchAnimator;
    private readonly ShortcutMessage m_shortcutMessage;
    private readonly ShortcutItem[] m_shortcutItems;
    private readonly Node[] m_arrowButtons;

    private ShortcutControl(Flow place, MainScreenShowPadIconController badges)
    {
        Flow window = place.Column("Shortcuts", Sizes.Wide).Holding(Pivot.Bottom);
        m_windowObj = window.Node;
        // Has to exist before the slots, as each of them is handed it for its hints.
        m_shortcutMessage = window.Node.Add(new ShortcutMessage(window, this));
        window.Node.Add(new SkillCancelBtn(window, this));

        Flow bar = window.Pile("Room").Wide(ActiveWidth).High(ActiveHeight).Holding(Pivot.Centre).Row("Bar", SlotGap).Aligned(Pivot.Centre);
        m_shortcutRoot = bar.Node;
        m_shortcutItems = [.. Enumerable.Range(0, ShortcutManager2.SHORTCUT_MAX).Select(no => ShortcutItem.Create(bar, no, m_shortcutMessage))];
        // Zip pairs by position and ends with the shorter list: slot 0 gets KEY_LEFT, slot 4
        // PAD_WEST, and a slot without a partner in s_padButtons would get no mark.
        m_arrowButtons = [.. m_shortcutItems.Zip(s_padButtons, static (slot, key) => slot.PadBadge(key, Pivot.TopLeft).Node)];
        Array.ForEach(m_arrowButtons, static mark => mark.Active = false);
        badges.m_shortCutActiveIcon = m_shortcutItems[0].PadBadge(PAD_R2, Pivot.BottomLeft);

        Button change = bar.IconButton("Switch", "glyph_swap-horizontal").Aligned(Pivot.Bottom).InField().Silent();
        change.OnClick.Add(OnClickSwitch);
        m_switchNumSprite = change.Pinned(Pivot.Top).Icon("Palette", "", SwitchNumberSize);
        m_switchAnimator = new(m_switchNumSprite.Node);
        badges.m_shortCutSwitchIcon = change.PadBadge(PAD_R1);
        m_windowObj.Active = false;
    }

    /// <summary>The pad's buttons belong to the slots.</summary>
    public bool m_isActiveShortcut { get; private set; }

    /// <summary>
    /// Hangs the control on the place's node, not on the window node that Frame switches, so hiding
    /// the window leaves the control's own node alone.
    /// </summary>
    public static ShortcutControl Create(MainScreen screen) =>
        screen.ShortcutPlace.Node.Add(new ShortcutControl(screen.ShortcutPlace, screen.showPadIconController));

    /// <summary>
    /// Palettes count from 0 and the sprites from 1: palette 0 shows SHORTCUT_CH_REGISTER_NUM_1.
    /// The slots are not rebuilt here.
    /// </summary>
    public void setPalletNo(int no) => m_switchNumSprite.SpriteName = $"SHORTCUT_CH_REGISTER_NUM_{no + 1}";

    /// <param name="id">A slot, or <see cref="AllSlots"/>.</param>
    public void makeShortcut(int id)
    {
        foreach (ShortcutItem slot in m_shortcutItems.Where(slot => id == AllSlots || slot.m_id == id))
        {
            slot.makeItem();
        }
    }

    public void startUseAnim(int id) => SlotAt(id)?.startUseAnim();

    /// <summary>
    /// Hands the next palette to the manager and plays the pop; the number and the slots are not
    /// redrawn in this method.
    /// </summary>
    public void OnClickSwitch()
    {
        ShortcutManager2 palettes = ShortcutManager2.getInstance();
        ControlSounds.Play(CSEManager.JoyConSE.Cursor);
        GameMenu.resetCharacterControllerEvent();
        palettes.setPalletNo(palettes.getNextPalletNo());
        m_switchAnimator.Play();
    }

    public void OnClickSkillCancel()
    {
        // An id of 0 means that no cast runs; then there is neither a sound nor a request.
        if (Game.m_skillCastId != 0)
        {
            ControlSounds.Play(CSEManager.JoyConSE.Cursor);
            Requests.clientActionCommandNotifyNetOnly(Game.m_myPos, Game.getJumpCounter(),
                ActionGroup.SkillCancel, Game.m_skillCastId, Game.m_skillCastingInstanceId, targetGroup: 0, targetId: 0);
        }
    }

    public void ActiveShortcut(bool f)
    {
        // A repeated call with the same value must not start the tween again.
        if (m_isActiveShortcut == f)
        {
            return;
        }
        m_isActiveShortcut = f;
        ScaleTween.Begin(m_shortcutRoot, ActiveSeconds, new(f ? ACTIVE_SCALE : 1));
        foreach (Node mark in m_arrowButtons)
        {
            mark.Active = f;
        }
        ShowShortcutName(f);
    }

    /// <summary>
    /// Sets a flag that each slot reads in its own Frame. ShortcutMessage calls this in each of its
    /// frames, so a value set from elsewhere lasts only until then.
    /// </summary>
    public void ShowShortcutName(bool f)
    {
        foreach (ShortcutItem slot in m_shortcutItems)
        {
            slot.m_showName = f;
        }
    }

    public void FireShortcut(int index) => SlotAt(index)?.OnClickItem();

    [Spare]
    public void ShowShortcutMessage(int index) => SlotAt(index)?.OnPress(pressed: true);

    public void ShowShortcutMessageDirect(int index) => SlotAt(index)?.ShowMessage();

    public void ClearMessage() => m_shortcutMessage.clearMessage();

    protected override void Started()
    {
        setPalletNo(ShortcutManager2.getInstance().m_palletNo);
        makeShortcut(AllSlots);
    }

    protected override void Frame()
    {
        // The pattern also fails on a null game menu, which hides the bar instead of throwing.
        m_windowObj.Active = dispFlag
            && Game.m_gameMenu is { m_menuNavi.m_mode: MenuNavi.Mode.None } and not { m_flagTutorialEnable: true, m_tutorialType: GameMenu.TUTORIAL_TYPE_ATTACK };
        // Starts as true while the plate is up, so no slot tells its text then. Otherwise the
        // first guided slot wins: with 2 and 5 guided, 2 tells and 5 shows its arrow alone.
        bool isTold = m_shortcutMessage.IsShown;
        foreach (ShortcutItem slot in m_shortcutItems)
        {
            slot.TellsGuide = !isTold && slot.IsGuided; // the texts of neighbours would cover each other, and the plate
            isTold |= slot.IsGuided;
        }
    }

    /// <summary>
    /// Turns an index outside the bar into null, so that the callers' ?. makes such a call do
    /// nothing.
    /// </summary>
    private ShortcutItem? SlotAt(int index) => index >= 0 && index < m_shortcutItems.Length ? m_shortcutItems[index] : null;
}
