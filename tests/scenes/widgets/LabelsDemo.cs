/*
 * Writes samples of each text style on one page, then a ladder of sizes, and looks at them at the
 * first screen size, at 960 by 540 and at the first size again. The last check reads the painter's
 * statistics and holds only while all text, whatever its size, font or outline, can go out in a
 * single draw call.
 */
namespace Scenes.Widgets;

/// <summary>All text sizes, weights and effects of the interface, in Japanese and English.</summary>
public sealed class LabelsDemo : Demo
{
    public override void Build()
    {
        (int width, int height) = (Screen.Width, Screen.Height);
        Node page = SampleLook.Open();
        Step("sizes and weights", () => Sizes(page));
        Step("with fewer pixels", () => Host.Resize(960, 540));
        // Width and height were read before the first resize; Screen would now give the small
        // size.
        Step("as before", () => Host.Resize(width, height));
        Check("one draw call for all of it", () => page.Parent!.Child("Camera")!.Get<UiPainter>()!.Statistics.Draws == 1);
    }

    private static void Sizes(Node page)
    {
        page.Write(28, 596 - 10, 17, "Type    Zen Maru Gothic", SampleLook.Strong, SampleLook.Title);
        Label logo = page.Write(28, 622, 48, "旅へ Way", SampleLook.Heavy);
        logo.Gradient = (Colour.Hex("FFFDF2"), Colour.Hex("FFC65C"));
        logo.Effect = TextEffect.Outline;
        logo.EffectColour = SampleLook.Ink;
        logo.EffectDistance = new(4, 0);
        page.Write(310, 612, 24, "見出し Title", SampleLook.Heavy);
        page.Write(310, 638, 15, "title 24 / 30", SampleLook.Normal);
        page.Write(310, 667, 17, "本文は読みやすく Body text", SampleLook.Normal);
        page.Write(310, 688, 15, "body 17 / 27", SampleLook.Normal);
        page.Write(630, 614, 20, "ボタン Button", SampleLook.Strong);
        page.Write(630, 638, 15, "button 20 / 24", SampleLook.Normal);
        page.Write(630, 666, 15, "そえ書き Second line", SampleLook.Strong);
        page.Write(630, 688, 15, "small 15 / 22", SampleLook.Normal);
        float y = 20;
        // Each line starts 10 below the size of the one before: 20, 43, 68, 95, 125, 159, 201 and
        // 259, which ends at 343, above the samples that begin at 586.
        foreach (int size in (ReadOnlySpan<int>)[13, 15, 17, 20, 24, 32, 48, 84])
        {
            Label label = page.Write(28, y, size, $"{size} 冒険の旅へ Lv.25 Adventure", SampleLook.Heavy);
            label.Effect = TextEffect.Outline;
            label.EffectColour = SampleLook.Ink;
            label.EffectDistance = new(size < 30 ? 2 : 3, 0);
            y += size + 10;
        }
    }
}
