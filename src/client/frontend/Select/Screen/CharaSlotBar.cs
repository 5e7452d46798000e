using static yxMobile.CharacterListManager;

namespace yxMobile;

/// <summary>One place of the account: a character, or the way to a new one. The chosen one turns to paper.</summary>
public sealed class CharaSlotBar : BaseFrameBehaviour
{
    public const int Width = 318, Height = 132;

    private const int Face = 100, FaceHigh = 108, TextX = 128 - Width / 2, TextWidth = Width - 128 - Sizes.Wide, Glyph = 18;
    private const int MES_INDEX_NEW = 1884;

    /// <summary>Below this height there is no room for place and time.</summary>
    private const int WithPlace = 120;

    private readonly List<(Widget Part, Colour OnInk, Colour OnPaper)> _coloured = [];

    public required int m_menuIndex { get; init; }
    public required CharacterSelectControl m_csControl { get; init; }

    private Sprite Ground => Node.Get<Sprite>()!;

    public static CharaSlotBar Add(Node parent, int index, CharaSelOne? character, float x, float y, int height, CharacterSelectControl screen)
    {
        Node node = parent.Add($"Slot{index}");
        node.Sprite("panel_ink", 2).At(x, y, Width, height).Click(() => screen.OnClickSlot(index));
        node.Add("Shadow").Sprite("shadow_small", 1).SetSize(Width, height);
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
        Ground.SpriteName = chosen ? "panel_paper" : "panel_ink";
        foreach ((Widget part, Colour ink, Colour paper) in _coloured)
        {
            part.Colour = chosen ? paper : ink;
        }
    }

    private void ShowFree()
    {
        Sprite plus = Node.Add("Plus", 0, 18).Sprite("glyph_plus", 3);
        plus.SetSize(34, 34);
        _coloured.Add((plus, Tones.OnInk.Title, Tones.OnPaper.Title));
        Write("New", Util.getGameMessage(MES_INDEX_NEW), TextStyle.Strong, 0, -22, Tones.OnInk.Main, Tones.OnPaper.Main, Pivot.Centre);
    }

    private void ShowCharacter(CharaSelOne character, int height)
    {
        bool hasRoom = height >= WithPlace;
        int high = Math.Min(FaceHigh, height - 2 * Sizes.Base), top = hasRoom ? 40 : 12;
        Node face = Node.Add("Face", Sizes.Base + Face / 2 - Width / 2);
        Picture picture = face.Picture(null, 3);
        picture.SetSize(Face, high);
        face.Add(new Portrait { View = picture }).Show(character);
        Label name = Write("Name", character.m_name, TextStyle.Title, TextX, top, Tones.OnInk.Main, Tones.OnPaper.Main);
        name.UseCodes = false;
        name.Within(TextWidth);
        Write("Class", $"Lv {character.m_level}　{GameDataSet.getClassName(character.m_classId, true)}", TextStyle.Small, TextX, top - 28, Tones.OnInk.Title, Tones.OnPaper.Title);
        if (hasRoom)
        {
            Node.Divider(TextX + TextWidth / 2f, -5, TextWidth, 3);
            Row("Place", "glyph_map-marker", character.m_zoneName, -24);
            TimeSpan played = TimeSpan.FromSeconds(character.m_playSec);
            Row("Played", "glyph_clock-outline", Util.getGameMessageFromLabel("SELECT_PLAYED").Replace("<HOURS>", $"{(int)played.TotalHours}").Replace("<MINUTES>", $"{played.Minutes}"), -46);
        }
    }

    private void Row(string name, string glyph, string text, int y)
    {
        Sprite sign = Node.Add(name + "Sign", TextX + Glyph / 2, y).Sprite(glyph, 3);
        sign.SetSize(Glyph, Glyph);
        _coloured.Add((sign, Tones.OnInk.Second, Tones.OnPaper.Second));
        Write(name, text, TextStyle.Small, TextX + Glyph + Sizes.Hair, y, Tones.OnInk.Main, Tones.OnPaper.Second).Within(TextWidth - Glyph);
    }

    private Label Write(string name, string text, TextStyle style, float x, float y, Colour ink, Colour paper, Pivot pivot = Pivot.Left)
    {
        Label label = Node.Text(name, text, style, ink, x, y, pivot, 3);
        _coloured.Add((label, ink, paper));
        return label;
    }
}
