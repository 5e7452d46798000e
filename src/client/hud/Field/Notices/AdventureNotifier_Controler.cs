/*
 * Builds the stack of adventure pop-ups and the pop-ups in it. CreateWindow opens the template
 * registered under Path; GetNotifier then adds a row to the table, hidden and with an empty
 * message, for the caller to fill and show. TweenStart slides in the whole stack, and TweenEnd
 * permits the next slide. Frame moves the root with the chat while the tween moves the child node
 * Slide, so the two movements do not overwrite each other.
 */
using System.Runtime.CompilerServices;
using static yxMobile.CAdventureNotifier.EFFECT_TYPE;

namespace yxMobile;

/// <summary>Controller of the adventure notifier: stacks its pop-ups above the chat, and slides them in.</summary>
public sealed class AdventureNotifier_Controler : Behaviour
{
    public const string Path = "AdventureNotifier/AdventureNotifier_Controler";

    private const int Width = 320, IconSize = 36, SlideWay = 60, ChatHeight = 236;

    private readonly Panel _panel;
    private readonly Flow _table;
    private readonly MoveTween _tween;
    /// <summary>
    /// Set from TweenStart until TweenEnd. Without it, a second pop-up would restart the slide and
    /// throw those already in place back to its beginning.
    /// </summary>
    private bool _isTweenPlayed;

    private AdventureNotifier_Controler(Node root)
    {
        _panel = root.GetOrAdd<Panel>();
        Node slide = root.Add("Slide", 0, ChatHeight);
        _table = slide.Corner(Pivot.BottomLeft);
        _table.Gap = new(Sizes.Small);
        // Runs from x = -60 to x = 0 at a constant height of 236. It is created disabled, so that
        // building the window does not play it; TweenStart does.
        _tween = slide.Add(new MoveTween
        {
            From = new(-SlideWay, ChatHeight, 0),
            To = slide.LocalPosition,
            Duration = Times.Reward,
            Curve = Times.Overshoot,
            Enabled = false,
        });
    }

    /// <summary>False hides all pop-ups; they stay as they are.</summary>
    public bool IsShown
    {
        set => _panel.Alpha = value ? 1 : 0;
    }

    public static AdventureNotifier_Controler? CreateWindow() =>
        ZQUITools.OpenPrefab(null, Template.Find(Path), addDepth: Sizes.WindowDepth)?.Get<AdventureNotifier_Controler>();

    /// <returns>A new pop-up that is still hidden; null for a kind that has none.</returns>
    public AdventureNotifier_Base? GetNotifier(CAdventureNotifier.EFFECT_TYPE type)
    {
        // The pattern fails on null, so a kind without a look leaves before a row is added to the
        // table.
        if (LookOf(type) is not (string icon, string title))
        {
            return null;
        }
        Flow plate = _table.Row($"{type}").On(Ground.Plate).Padded(Sizes.Base, Sizes.Small).Wide(Width);
        Scene.DestroyNow(plate.Node.Get<TouchArea>()); // nothing to press: touches go on to the world
        plate.SetShown(false);
        plate.Glyph("Icon", icon, type == BOSS_APPEARANCE_ANIME ? Tone.Bad : Tone.Title, IconSize);
        Flow lines = plate.Column("Lines", gap: 0).Grow();
        lines.Text("Title", title, tone: Tone.Title);
        AdventureNotifier_Base popUp = plate.Node.Add(new AdventureNotifier_Base(new(lines.Text("Message", style: TextStyle.Small))));
        popUp.SetMessage("");
        return popUp;
    }

    /// <summary>Slides in once, however many pop-ups come before <see cref="TweenEnd"/>.</summary>
    public void TweenStart()
    {
        if (!_isTweenPlayed)
        {
            _isTweenPlayed = true;
            _tween.Restart();
            _tween.Play(forward: true);
        }
    }

    public void TweenEnd() => _isTweenPlayed = false;

    /// <summary>
    /// A module initializer runs before other code of the module is used, so the template is there
    /// when CreateWindow looks for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new AdventureNotifier_Controler(root)));

    protected override void Frame()
    {
        // Without a chat log the growth is 0 and the stack rests at its base height. With a growth
        // of 50 the root moves to y = 50, and the stack, 236 above it, rests at 286.
        int chatGrowth = MainScreen_LeftLogChat.Instance?.Growth ?? 0;
        if (Node.LocalPosition.Y != chatGrowth)
        {
            Node.LocalPosition = new(0, chatGrowth, 0);
        }
    }

    /// <summary>
    /// A kind that is to have a pop-up needs an entry here; any other falls through to null, and
    /// GetNotifier builds nothing for it.
    /// </summary>
    private static (string Icon, string Title)? LookOf(CAdventureNotifier.EFFECT_TYPE type) => type switch
    {
        BOOK_COMPLETE => ("glyph_book-open-variant", Texts.HUD_BOOK_COMPLETE),
        BOOK_GET => ("glyph_book-open-variant", Texts.HUD_BOOK_GET),
        REGIST_MONSTER => ("glyph_pencil", Texts.HUD_REGIST_MONSTER),
        COMPLETE_MONSTER => ("glyph_star", Texts.HUD_COMPLETE_MONSTER),
        REGIST_ITEM => ("glyph_pencil", Texts.HUD_REGIST_ITEM),
        QUEST_TARGET => ("glyph_flag", Texts.HUD_QUEST_TARGET),
        QUEST_CLEAR => ("glyph_party-popper", Texts.HUD_QUEST_CLEAR),
        QUEST_DETAILS => ("glyph_clipboard-text", Texts.MES_INDEX_SP_00031),
        BOSS_APPEARANCE_ANIME => ("glyph_sword-cross", Texts.HUD_BOSS_APPEARS),
        _ => null,
    };
}
