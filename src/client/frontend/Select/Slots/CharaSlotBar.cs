/*
 * Builds a bar with three faces, of which Show leaves one visible: the character, the free slot,
 * or the offer, which serves for sale and lock alike. One SetParam fills the character's face, the
 * other chooses between the remaining two, and SetDetails adds portrait, place and time. Taps and
 * focus only report the bar's index to the screen; the bar counts as selected when a later
 * SetParam says so. SetDetails belongs before SetParam, because the height follows from _isCrowded
 * only in Show.
 */
using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>One slot of the account: a character, the way to a new one, a slot for sale, or a locked one. The chosen bar turns to paper.</summary>
public sealed class CharaSlotBar : BaseFrameBehaviour
{
    public const int Width = 318;

    /// <summary>With more bars than these there is no room for place and time.</summary>
    public const int MostLarge = 3;

    public const string MONEY_MINIKX_OFF_SPRITE = "ICO_MONEY_MINIKX_S_OFF", MONEY_MINIKX_ON_SPRITE = "ICO_MONEY_MINIKX_S_ON";

    private const int LargeHeight = 132, SmallHeight = 84, OfferHeight = 44, FaceWidth = 100, Inset = 10, SignSize = 18, Slide = 12;
    private const float SlideSeconds = 0.1f;

    /// <summary>
    /// The class id is the index, so the order must not change: 1 gives JOB_ICON_WIZARD. SetParam
    /// turns an id outside 0 to 15, such as -1, into an empty sprite name.
    /// </summary>
    private static readonly string[] ClassIconSpriteName =
    [
        "JOB_ICON_FIGHTER", "JOB_ICON_WIZARD", "JOB_ICON_CLERIC", "JOB_ICON_ENCHANTER", "JOB_ICON_SHEAF", "JOB_ICON_GUARDIAN",
        "JOB_ICON_ASSASIN", "JOB_ICON_BISHOP", "JOB_ICON_WARLOCK", "JOB_ICON_MAGICNIGHT", "JOB_ICON_MONK", "JOB_ICON_DRAGBUSTER",
        "JOB_ICON_DRAGLANCER", "JOB_ICON_DRAGSAVER", "JOB_ICON_SAMURAI", "JOB_ICON_NINJA",
    ];

    private readonly CharacterSelectControl m_csControl;
    private readonly int m_menuIndex;
    private readonly Flow _bar, _character, _details, _free, _offer;
    private readonly Label m_name, m_className, m_classLevel, m_lockMessage, m_miniKxValue, _caption, _place, _played;
    private readonly Sprite m_classIcon, m_lockIcon, m_miniKxIcon;
    private readonly Portrait _portrait;
    private bool m_selected, m_createCharacter, _isCrowded;

    private CharaSlotBar(Flow room, int index, CharacterSelectControl screen)
    {
        (m_menuIndex, m_csControl) = (index, screen);
        _bar = room.Pile($"Slot{index}").On(Ground.Ink).Padded(Inset, 0).Wide(Width);
        // Takes for granted that the bar made above has a child named Shadow with a Sprite.
        _bar.Node.Child("Shadow")!.Get<Sprite>()!.SpriteName = "shadow_small";
        _bar.Clickable().OnClick.Add(TapButton);
        _bar.Node.Steered().onFocusNavigate = OnFocusNavigate;

        _character = _bar.Row("Character").Padded(0, Inset - 1).Grow();
        Picture face = _character.Row("Well").On(Ground.Well).Padded(1, 1).Picture("Face", null, FaceWidth, FaceWidth);
        _portrait = face.Node.Add(new Portrait { View = face });
        // What the face and four insets leave of the bar: 318 - 100 - 40 = 178.
        Flow lines = _character.Column("Lines", gap: 0).Holding(Pivot.Left).Wide(Width - FaceWidth - 4 * Inset);
        m_name = lines.Text("Name", style: TextStyle.Title);
        // The name is data, unlike the fixed texts, so codes are switched off for it.
        m_name.UseCodes = false;
        Flow job = lines.Row("Job", Sizes.Small);
        m_classLevel = job.Text("Level", style: TextStyle.Small, tone: Tone.Title);
        m_classIcon = job.Icon("Icon", size: Sizes.Group);
        m_className = job.Text("Class", style: TextStyle.Small, tone: Tone.Title);
        _details = lines.Column("Details", gap: 1).Padded(0, Sizes.Hair);
        _details.Line();
        _place = Detail("Place", "glyph_map-marker");
        _played = Detail("Played", "glyph_clock-outline");

        _free = _bar.Column("Free", Sizes.Hair).Holding(Pivot.Centre).Grow();
        _free.Glyph("Plus", "glyph_plus", Tone.Title, Sizes.SmallButton);
        _free.Text("New", Texts.MAKE_TITLE);

        _offer = _bar.Row("Offer", Sizes.Small).Padded(Sizes.Hair, 0).Grow();
        m_lockIcon = _offer.Glyph("Lock", "glyph_lock", Tone.Disabled, SignSize);
        Flow words = _offer.Column("Words", gap: 0).Holding(Pivot.Left).Grow();
        _caption = words.Text("Caption", style: TextStyle.Small);
        m_lockMessage = words.Text("Locked", style: TextStyle.Tiny, tone: Tone.Disabled);
        m_miniKxIcon = _offer.Icon("Sign", size: Sizes.Group);
        m_miniKxValue = _offer.Text("Price");
    }

    /// <summary>What is clicked and gets the focus.</summary>
    public Node Button => _bar.Node;

    public static CharaSlotBar AddTo(Flow list, int index, CharacterSelectControl screen)
    {
        // The room is wider than the bar by Slide, 330 against 318, which leaves space for the
        // chosen bar to move.
        Flow room = list.Row($"Room{index}").Wide(Width + Slide);
        return room.Node.Add(new CharaSlotBar(room, index, screen));
    }

    /// <summary>
    /// The screen's own check counts too, so a hovered bar has no focus while the screen has none.
    /// </summary>
    public override bool CheckFocus() => EventCamera.Hovered == Button && m_csControl.CheckFocus();

    /// <summary>A character. A class of -1 and a level of 0 are left out.</summary>
    public void SetParam(string name, int classId, int level, bool selected)
    {
        m_name.Text = name;
        m_classIcon.SpriteName = ClassIconSpriteName.ElementAtOrDefault(classId) ?? "";
        m_className.Text = classId < 0 ? "" : KanaConv.ConvertToZenkaku(GameDataSet.getClassName(classId, true));
        m_classLevel.Text = $"Lv {level}";
        m_classLevel.SetShown(level != 0);
        Show(_character, selected, selected ? Ground.Paper : Ground.Ink);
    }

    /// <summary>A slot without a character: free for a price of 0, else for sale.</summary>
    public void SetParam(long price, bool isLock, bool selected)
    {
        // A locked slot is not lit even when it is selected.
        bool isLit = selected && !isLock;
        bool isFree = price == 0;
        m_lockIcon.SetShown(isLock);
        _caption.Toned(isLit ? Tone.Main : Tone.Disabled).Text = isFree ? Texts.MAKE_TITLE : Texts.SELECT_ADD_SLOT;
        m_lockMessage.SetShown(isLock);
        // The index counts from 0, so the number shown is that of the slot before this one: the
        // fifth bar has index 4 and names slot 4.
        m_lockMessage.Text = Texts.SELECT_SLOT_LOCKED.Replace("{0}", $"{m_menuIndex}");
        m_miniKxIcon.SetShown(!isFree);
        m_miniKxIcon.SpriteName = isLit ? MONEY_MINIKX_ON_SPRITE : MONEY_MINIKX_OFF_SPRITE;
        m_miniKxValue.SetShown(!isFree);
        m_miniKxValue.Toned(isLit ? Tone.Title : Tone.Disabled).Text = AddSlotWindow.Amount(price);
        // Selected and unlocked, a price of 0 gives the free face on Paper, and a price of 300
        // gives the offer on Chosen. A locked slot gives the offer on Plate, selected or not.
        Show(isFree && !isLock ? _free : _offer, selected, isLit ? isFree ? Ground.Paper : Ground.Chosen : Ground.Plate);
    }

    /// <param name="character">Null for none.</param>
    /// <param name="isCrowded">The bars are low, to make room for all.</param>
    public void SetDetails(CharaSelOne? character, bool isCrowded)
    {
        _isCrowded = isCrowded;
        _details.SetShown(!isCrowded);
        // The picture fills the bar's height less an inset above and below: 132 - 20 = 112, or 84
        // - 20 = 64 when crowded.
        _portrait.Show(character, FaceWidth, (isCrowded ? SmallHeight : LargeHeight) - 2 * Inset);
        TimeSpan played = TimeSpan.FromSeconds(character?.m_playSec ?? 0);
        _place.Text = character?.m_zoneName ?? "";
        // TotalHours, because Hours starts again after each day: 93,600 seconds are 26 hours and 0
        // minutes, where Hours would give 2.
        _played.Text = Texts.SELECT_PLAYED.Replace("<HOURS>", $"{(int)played.TotalHours}").Replace("<MINUTES>", $"{played.Minutes}");
    }

    /// <summary>With keys and pads the focus has chosen it already, so a press starts.</summary>
    public void TapButton()
    {
        if (m_selected && EventCamera.Scheme == Scheme.Controller)
        {
            m_csControl.TapStartButton();
        }
        else
        {
            Choose();
        }
    }

    public void OnFocusNavigate(bool focus)
    {
        if (focus)
        {
            Choose();
        }
    }

    private void Choose()
    {
        m_csControl.TapCharacterSlotBar(m_menuIndex);
        // Read after the tap, so it is the state that the last Show left. The screen still hides
        // the button in its reload state.
        m_csControl.ShowDeleteButton(!m_createCharacter);
    }

    private void Show(Flow face, bool selected, Ground ground)
    {
        m_createCharacter = face != _character;
        _character.SetShown(face == _character);
        _free.SetShown(face == _free);
        _offer.SetShown(face == _offer);
        // An offer is 44 high, crowded or not. The other faces are 84 when crowded and 132
        // otherwise.
        _bar.High(face == _offer ? OfferHeight : _isCrowded ? SmallHeight : LargeHeight).Ground = ground;
        // The portrait sits on the picture's own node, so its parent is the well made in the
        // constructor.
        Flow well = _portrait.Node.Parent!.Get<Flow>()!;
        well.Ground = Ground.Well; // it takes the colour of the new ground
        // Asked only after both grounds are set, so that the line suits the new one.
        _details.Node.GetBelow<Box>(true)!.Colour = well.IsOnPaper ? Tones.OnPaper.Line : Tones.OnInk.Line;
        // Only a change moves the bar, by passing 6 when selected and -6 when not, which lie Slide
        // apart. A repeated SetParam starts no new tween.
        if (selected != m_selected)
        {
            MoveTween.Begin(Button, SlideSeconds, new((selected ? Slide : -Slide) / 2, 0, 0));
        }
        // Stored last, since the comparison above needs the old value.
        m_selected = selected;
    }

    private Label Detail(string name, string sign)
    {
        Flow line = _details.Row(name, Sizes.Hair);
        line.Glyph("Sign", sign, Tone.Second, SignSize);
        return line.Text("Text", style: TextStyle.Small, tone: Tone.Second);
    }
}
