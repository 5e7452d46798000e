/*
 * Shows the slots of one palette at a time and reports the one that the player picks, without
 * changing it. Register files the builder under Path, which Create needs to open the window; the
 * owner then sets the callbacks and calls init. ShowPalette reads the slots from ShortcutManager2
 * at init and at each change of tab, so a change made elsewhere in between does not show.
 */
using System.Runtime.CompilerServices;
using static yxMobile.ShortcutManager2;

namespace yxMobile;

/// <summary>Asks into which shortcut slot an item, a skill or an emote is to go. Its owner sets the slot.</summary>
public sealed class ShortcutRegistWindow : WindowView
{
    public const string Path = "Shortcut/ShortcutRegistWindow";

    private const int Width = 640, AboveOwner = 200;

    private readonly Label _help;
    private readonly TabBar _palettes;
    private readonly (ItemSlot Slot, DownloadEmoteIcon Emote)[] _slots = new (ItemSlot, DownloadEmoteIcon)[SHORTCUT_MAX];
    /// <summary>
    /// They mark the slot that already holds the entry; the id is also handed back with the pick.
    /// </summary>
    private int _type, _id;

    private ShortcutRegistWindow(Node root) : base(root.Window("", new(Width, 0)))
    {
        _help = Window.Body.Paragraph("Help", tone: Tone.Second);
        // Tabs count from 0 like the palettes, their labels from 1: palette 0 reads 1.
        _palettes = Window.Body.Tabs("Palettes", [.. Enumerable.Range(1, PALLET_MAX).Select(static n => Texts.CHAT_SHORTCUT_PAGE.Replace("<PAGE>", $"{n}"))]);
        _palettes.OnChange.Add(ShowPalette);
        Flow row = Window.Body.Row("Slots", Sizes.SlotGap).Padded(0, Sizes.Small);
        // Each pass of foreach has its own number for the click handler to capture; the variable
        // of a for loop would be shared by all handlers.
        foreach (int no in Enumerable.Range(0, SHORTCUT_MAX))
        {
            ItemSlot slot = row.Slot($"Slot{no}");
            slot.Clickable().OnClick.Add(() => Pick(no));
            slot.Pinned(Pivot.TopLeft).Badge("Number", $"{no}", Tones.Paper); // as on the bar: the digit that fires it
            _slots[no] = (slot, DownloadEmoteIcon.Create(slot.Node, slot.Icon.Width, slot.Icon.Depth));
        }
        Window.OnClose.Add(Close);
        root.Child("Dimmer")!.Get<Widget>()!.Click(Close);
    }

    /// <summary>Gets the palette, the slot and the id.</summary>
    public Action<int, int, int>? finishedFunc { get; set; }

    /// <summary>
    /// Runs after a pick as well, once finishedFunc has returned.
    /// </summary>
    public Action? onClosed { get; set; }

    public static ShortcutRegistWindow Create() => ZQUITools.OpenPrefab(null, Template.Find(Path), addDepth: AboveOwner)!.Get<ShortcutRegistWindow>()!;

    /// <param name="switchNo">The palette to show; -1 for the one in use.</param>
    public void init(int shortcutType, int switchNo, int registId, string msg, string title)
    {
        (_type, _id, _help.Text, Window.Title!.Text) = (shortcutType, registId, msg, title);
        Node.Active = true;
        _palettes.Chosen = switchNo >= 0 ? switchNo : getInstance().m_palletNo;
        // Needed even if the tab stays the same, because the type and id to mark may be new. It
        // must precede the choice of focus, which reads IsChosen and falls back on the first slot.
        ShowPalette();
        Window.Focus.First = (Array.Find(_slots, static one => one.Slot.IsChosen).Slot ?? _slots[0].Slot).Node;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ShortcutRegistWindow(root)));

    private void ShowPalette()
    {
        for (int no = 0; no < SHORTCUT_MAX; no++)
        {
            (ItemSlot slot, DownloadEmoteIcon emote) = _slots[no];
            // Null before the manager's create has run; the slot then shows as empty and unmarked.
            ShortcutData? data = getInstance().getShortcutPalleteDate(_palettes.Chosen, no);
            slot.Show(data is { m_type: SHORTCUT_TYPE_ITEM or SHORTCUT_TYPE_SKILL, m_icon: not NoIcon } ? GuiImage.getItemIconSpriteName(data.m_icon) : "");
            slot.IsChosen = data?.m_type == _type && data.m_id == _id;
            emote.Node.Active = data?.m_type == SHORTCUT_TYPE_EMOTE;
            if (emote.Node.Active)
            {
                emote.SetEmoteId(data!.m_id, force: false);
            }
        }
    }

    private void Pick(int no)
    {
        finishedFunc?.Invoke(_palettes.Chosen, no, _id);
        Close();
    }

    private void Close()
    {
        // The window is only hidden, and init makes it active again.
        Node.Active = false;
        onClosed?.Invoke();
    }
}
