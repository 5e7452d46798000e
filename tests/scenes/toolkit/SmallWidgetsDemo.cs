/*
 * Builds one page with a row for each small widget, then clicks once, waits, and checks the two
 * that change with a click or with time. Build gives the order: the "open" step fills _page and
 * the local faces, which the later steps and checks read, so nothing may come before it. Line and
 * Faces are called inside that step and add their nodes to _page.
 */
using Kit;
using Scenes.Widgets;
using yxMobile;

namespace Scenes.Toolkit;

/// <summary>
/// Small parts of windows that work by themselves: waiting texts, letters one by one, numbers of pictures, alternatives, fades, places at
/// an edge.
/// </summary>
public sealed class SmallWidgetsDemo : Demo
{
    private Node _page = null!;

    public override void Build()
    {
        bool ja = Sample.Language == "ja";
        // Declared outside the step so that the click and its check share the variable which the
        // "open" step sets; until then it is null.
        ZQUISwitchSprite faces = null!;
        Step("open", () =>
        {
            _page = Sample.Open().Add("Page");
            _page.Panel(1).Fill();
            _page.Add("Ground").Add(new Box { Colour = Tones.Plain, Depth = -20 }).Fill();
            _page.Add<FocusScope>();
            Line(0, ja ? "待っている" : "waiting", ja ? "つないでいます" : "Connecting").Node.Add<ZQLabelTextIndicator>();
            Label typed = Line(1, ja ? "一文字ずつ" : "letter by letter", "");
            typed.Node.Add(new ZQUIDispCharTween { m_label = typed, m_text = ja ? "灯りをたどる旅へ" : "Follow the lights", m_speed = 12, m_type = ZQUIDispCharTween.Type.GrayToLight });
            Label table = Line(2, ja ? "テキスト表から" : "from the text table", "MES");
            table.Node.Add(new ZQUILocaleText { m_messageId = "MES_INDEX_COMMON_CLOSE_STR" });
            Line(3, ja ? "えらんだ絵（クリック）" : "one of three (click)", "");
            faces = Faces();
            ZQUINumberSprite number = _page.Add("Number", 60, 0)
                .Add(new ZQUINumberSprite { atlas = Atlas.Default, m_alignment = ZQUINumberSprite.Alignment.Left, m_scale = new(0.5f), m_spacingX = -4 });
            number.Pivot = Pivot.Left;
            number.SetSize(200, 40);
            number.SetNumber("12,345", Digits, "");
            Line(4, ja ? "絵の数字" : "a number of pictures", "");
            Line(5, ja ? "あらわれて消える" : "comes and goes", "");
            Sprite flame = _page.Add("Flame", 80, -60).Sprite("focus_flame", 3);
            flame.SetSize(36, 44);
            ZQUITools.AddOpenDialogFadeInOutAlphaTween(flame.Node, 0, 1.5f);
            Line(6, ja ? "まん中が伸びない枠" : "a frame that keeps its middle", "");
            ZQUIExtSlicedSprite frame = _page.Add("Frame")
                .Add(new ZQUIExtSlicedSprite { SpriteName = "divider", Kind = SpriteKind.Sliced, mExtBorder = new(6, 4, 6, 4), Depth = 3 });
            frame.Pivot = Pivot.Left;
            frame.At(60, -120, 360, 8);
            ZQUIExtSlicedSprite button = _page.Add("Middle")
                .Add(new ZQUIExtSlicedSprite { SpriteName = "button", Kind = SpriteKind.Sliced, mExtBorder = new(4, 4, 4, 4), Depth = 3, Flip = Flip.Both });
            button.Pivot = Pivot.Left;
            button.At(60, -190, 360, 90);
            ZQUILayoutPosition corner = _page.Add("Corner").Add(new ZQUILayoutPosition { m_containor = _page });
            // Y grows upwards, so (-60, 60) from the bottom right pulls the emblem inwards on both
            // axes.
            corner.Node.Sprite("emblem", 3).SetSize(64, 64);
            (corner.m_landscape.m_side, corner.m_landscape.m_pixelOffset) = (ZQUILayoutPosition.Side.BottomRight, new(-60, 60));
        }, 0.9);
        Step("click", () => Hand.Click(Hand.On(faces.Node)), 0.3);
        // One click has to lead to index 1, which is glyph_heart in the order of Faces.
        Check("the next one is shown", () => faces.value == 1);
        // Does nothing but let time pass: 0.9, 0.3 and 1 make 2.2, longer than the 1.5 of the
        // flame's tween, so its alpha can be back at 0.
        Step("later", static () => { }, 1);
        Check("the flame is gone", () => _page.Child("Flame")!.Get<Widget>()!.Alpha == 0);
    }

    private const string Digits = "FONT_NUM_YELLOW";

    private Label Line(int row, string name, string text)
    {
        // Rows lie 60 apart: row 0 at 240, row 6 at -120. The pictures are placed by hand at the
        // same heights (60 for row 3, 0 for row 4, -60 for row 5, -120 for row 6), so a change
        // here must be carried over to them.
        float y = 240 - 60 * row;
        _page.Text($"Name{row}", name, TextStyle.Strong, Tones.OnInk.Title, -20, y, Pivot.Right);
        return _page.Text($"Text{row}", text, TextStyle.Button, Tones.OnInk.Main, 60, y, Pivot.Left);
    }

    private ZQUISwitchSprite Faces()
    {
        Node node = _page.Add("Faces");
        node.Widget(3).At(80, 60, 48, 48);
        // The length must match names below, as the loop runs over names and writes into this
        // array.
        var faces = new ZQUISwitchSprite { m_sprites = new Sprite[3] };
        string[] names = ["glyph_star", "glyph_heart", "glyph_flag"];
        for (int i = 0; i < names.Length; i++)
        {
            faces.m_sprites[i] = node.Add(names[i]).Sprite(names[i], 4);
            faces.m_sprites[i]!.SetSize(40, 40);
        }
        node.Add(faces);
        // The click belongs to the 48 by 48 widget, not to the 40 by 40 pictures, so it does not
        // depend on which picture is shown.
        node.Get<Widget>()!.Click(faces.Toggle);
        node.Steered();
        return faces;
    }
}
