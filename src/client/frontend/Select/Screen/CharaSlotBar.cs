/*
 * Builds one bar of the character list and recolours it when the choice moves. Add makes the node,
 * wires click and focus to the screen, and fills the bar once, either with a character or as a
 * free place. While filling, each text, sign and line is noted in _coloured with its two colours,
 * and Choose later walks that list to switch between ink and paper. Whether the bar holds a
 * character is remembered only by _well, which stays null for a free place.
 */
using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>One place of the account: a character, or the way to a new one. The chosen one turns to paper.</summary>
public sealed class CharaSlotBar : BaseFrameBehaviour
{
    public const int Width = 318, Height = 132;

    /// <summary>
    /// Positions count from the bar's centre: with a Width of 318 the left edge is at -159, so
    /// TextX is 128 - 159 = -31, which puts the text 128 from the left edge.
    /// </summary>
    private const int Face = 104, FaceHigh = 114, FaceInset = 10, TextX = 128 - Width / 2, TextWidth = Width - 128 - Sizes.Wide, Glyph = 18;
    private const int MES_INDEX_NEW = 1884;

    /// <summary>Below this height there is no room for place and time.</summary>
    private const int WithPlace = 120;

    private readonly List<(Widget Part, Colour OnInk, Colour OnPaper)> _coloured = [];

    /// <summary>Behind the portrait; null for a free place.</summary>
    private Sprite? _well;

    public required int m_menuIndex { get; init; }
    public required CharacterSelectControl m_csControl { get; init; }

    private Sprite Ground => Node.Get<Sprite>()!;

    public static CharaSlotBar Add(Node parent, int index, CharaSelOne? character, float x, float y, int height, CharacterSelectControl screen)
    {
        Node node = parent.Add($"Slot{index}");
        node.Sprite("panel_ink", 2).At(x, y, Width, height).Click(() => screen.OnClickSlot(index));
        node.Add("Shadow").Sprite("shadow_small", 1).SetSize(Width, height);
        // Gaining focus already taps the slot, without a click; losing it does nothing, so the
        // choice stays when the focus moves on to a button.
        node.Steered().onFocusNavigate = focus =>
        {
            if (focus)
            {
                screen.TapCharacterSlotBar(index);
            }
        };
        CharaSlotBar bar = node.Add(new CharaSlotBar { m_menuIndex = index, m_csControl = screen });
        if (character is null)
        {
            bar.ShowFree();
        }
        else
        {
            bar.ShowCharacter(character, height);
        }
        return bar;
    }

    public override bool CheckFocus() => EventCamera.Hovered == Node && m_csControl.CheckFocus();

    public void Choose(bool chosen)
    {
        // Three grounds: paper when chosen; otherwise a plate for a free place, told by the
        // missing _well, and ink for a character.
        Ground.SpriteName = chosen ? "panel_paper" : _well is null ? "plate" : "panel_ink";
        _well?.SpriteName = chosen ? "well_paper" : "well";
        foreach ((Widget part, Colour ink, Colour paper) in _coloured)
        {
            part.Colour = chosen ? paper : ink;
        }
    }

    private void ShowFree()
    {
        Sprite plus = Node.Add("Plus", 0, 18).Sprite("glyph_plus", 3);
        plus.SetSize(40, 40);
        _coloured.Add((plus, Tones.OnInk.Title, Tones.OnPaper.Title));
        Write("New", Util.getGameMessage(MES_INDEX_NEW), TextStyle.Strong, 0, -22, Tones.OnInk.Main, Tones.OnPaper.Main, Pivot.Centre);
    }

    private void ShowCharacter(CharaSelOne character, int height)
    {
        bool hasRoom = height >= WithPlace;
        // The portrait shrinks with the bar but never exceeds FaceHigh: a height of 132 gives
        // min(114, 112) = 112, a height of 100 gives 80. Without the rows for place and time, the
        // name moves from 40 down to 12.
        int high = Math.Min(FaceHigh, height - 2 * FaceInset), top = hasRoom ? 40 : 12;
        _well = Node.Well("Well", FaceInset + Face / 2 - Width / 2, 0, Face, high, depth: 3);
        Node face = _well.Node.Add("Face");
        Picture picture = face.Picture(null, 4);
        picture.SetSize(Face - 2, high - 2);
        face.Add(new Portrait { View = picture }).Show(character);
        Label name = Write("Name", character.m_name, TextStyle.Title, TextX, top, Tones.OnInk.Main, Tones.OnPaper.Main);
        name.UseCodes = false;
        name.Within(TextWidth);
        Write("Class", $"Lv {character.m_level}　{GameDataSet.getClassName(character.m_classId, true)}", TextStyle.Small, TextX, top - 28, Tones.OnInk.Title, Tones.OnPaper.Title);
        if (hasRoom)
        {
            _coloured.Add((Node.Line(TextX + TextWidth / 2f, -4, TextWidth, 3), Tones.OnInk.Line, Tones.OnPaper.Line));
            Row("Place", "glyph_map-marker", character.m_zoneName, -21);
            TimeSpan played = TimeSpan.FromSeconds(character.m_playSec);
            // TotalHours rather than Hours, which starts again at each full day: 90,000 seconds
            // show 25 hours and 0 minutes, not 1 hour.
            Row("Played", "glyph_clock-outline", Util.getGameMessageFromLabel("SELECT_PLAYED").Replace("<HOURS>", $"{(int)played.TotalHours}").Replace("<MINUTES>", $"{played.Minutes}"), -43);
        }
    }

    private void Row(string name, string glyph, string text, int y)
    {
        Sprite sign = Node.Add(name + "Sign", TextX + Glyph / 2, y).Sprite(glyph, 3);
        sign.SetSize(Glyph, Glyph);
        _coloured.Add((sign, Tones.OnInk.Second, Tones.OnPaper.Second));
        Write(name, text, TextStyle.Small, TextX + Glyph + Sizes.Hair, y, Tones.OnInk.Second, Tones.OnPaper.Second).Within(TextWidth - Glyph);
    }

    private Label Write(string name, string text, TextStyle style, float x, float y, Colour ink, Colour paper, Pivot pivot = Pivot.Left)
    {
        // Texts go through here so that Choose can recolour them; a label made directly with
        // Node.Text would keep its ink colour on paper.
        Label label = Node.Text(name, text, style, ink, x, y, pivot, 3);
        _coloured.Add((label, ink, paper));
        return label;
    }
}
