/*
 * Shows whether a limit break raised the highest level of an item. Init notes that level and
 * starts the wait; LimitBreakCommandResult lets Take judge the code and then calls Refresh. While
 * the result is visible, the inherited Proceed calls Refresh each frame, so the verdict follows
 * the item data.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Whether the limit of an item is broken.</summary>
public sealed class LimitBreakResultController : ForgeResultController
{
    public const string Path = "Reinforce/New/LimitBreakResult";

    private readonly Label _title, _message;
    private readonly Flow _background;
    private readonly BeforeAfter _level;
    private int m_beforeLv;
    /// <summary>
    /// Null until the first Refresh, so that one always writes the texts.
    /// </summary>
    private int? _shownLevel;

    private LimitBreakResultController(Node root) : base(root, "glyph_chevron-double-up")
    {
        _title = Window.Header.Text("Title", style: TextStyle.Title, tone: Tone.Title);
        _background = Window.Body.Column("Values", Sizes.Small).On(Ground.Well);
        _level = new(_background, Texts.FORGE_LIMIT, "Lv ");
        _message = Window.Body.Paragraph("Message");
    }

    /// <param name="mode">There are no limits but those of equipment.</param>
    public void Init(ReinforceWindowControl.Mode mode, ItemDataSet baseItem)
    {
        // Must be read before the answer comes, as the same lookup later gives the new level.
        m_beforeLv = Game.m_reinforceWindow.getReinforceSettingMaxLv(baseItem);
        Wait(baseItem);
    }

    public void LimitBreakCommandResult(BinaryAdapter body)
    {
        // A failure also counts as a result here, so it appears in this window and not in a
        // message dialog.
        if (Take(body.readInt32(), showsFailure: true) is { } item)
        {
            Refresh(item);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new LimitBreakResultController(root)));

    protected override void Refresh(ItemDataSet item)
    {
        int level = Game.m_reinforceWindow.getReinforceSettingMaxLv(item);
        if (_shownLevel == level)
        {
            return;
        }

        _shownLevel = level;
        // The levels decide, not the code of the answer. With 50 before, an item still at 50 shows
        // the failure; once its data say 60, the next Refresh turns this into success.
        bool isBroken = level != m_beforeLv;
        _title.Text = isBroken ? Texts.FORGE_LIMIT_DONE : Texts.FORGE_LIMIT_FAILED;
        _title.Toned(isBroken ? Tone.Title : Tone.Bad);
        _message.Text = isBroken ? Texts.FORGE_LIMIT_DONE_TEXT : Texts.FORGE_LIMIT_FAILED_TEXT;
        _level.Show(m_beforeLv, level);
    }
}
