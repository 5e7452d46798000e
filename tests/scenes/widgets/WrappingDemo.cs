/*
 * Builds one page that puts the same long texts through each Overflow value. Show draws a title, a
 * panel and a label in a grid cell and returns the label, so that Build can change it further. The
 * first two rows hold Japanese and English, the third the special cases.
 */
namespace Scenes.Widgets;

/// <summary>What a text does when it is longer than its label, and inline colour codes.</summary>
public sealed class WrappingDemo : Demo
{
    private const string Japanese = "村のはずれにある古い門の向こうには、まだ誰も見たことのない森が広がっています。灯りを忘れずに、気をつけて行ってください。";
    private const string English = "Beyond the old gate at the edge of the village lies a forest that nobody has seen yet. Take a lamp with you, and mind your step.";

    public override void Build()
    {
        Node page = SampleLook.Open();
        int column = 0;
        Step("overflow", () =>
        {
            foreach (Overflow overflow in Enum.GetValues<Overflow>())
            {
                Show(page, column, 0, $"{overflow}", Japanese, overflow);
                Show(page, column, 1, $"{overflow}", English, overflow);
                column++;
            }
            Label dots = Show(page, 2, 2, "Clamp with dots", "ながいながいアイテムの名前 Very long name of an item", Overflow.Clamp);
            dots.Ellipsis = true;
            dots.MaxLines = 1;
            // The second line nests one colour inside another, each closed by its own [-]; the
            // last line has brackets that hold no colour code.
            Show(page, 3, 2, "Codes", "きみは[FFD27A]金の鍵[-]を\n[7FE6CF]手に[FFAA9C]いれ[-]た[-]！\n[N] [SR] [MAX 10個]", Overflow.FreeHeight);
            Show(page, 0, 2, "Long word", "Rindfleischetikettierungsüberwachungsaufgabenübertragungsgesetz", Overflow.Clamp);
            float x = 25;
            foreach (Font? font in new[] { SampleLook.Normal, SampleLook.Strong, SampleLook.Heavy })
            {
                page.Write(x, 600, 17, "你們說嗎擊～😀", font);
                x += 130;
            }
            // Show has already given the label a height of 130; 20 leaves room for one line only.
            Show(page, 1, 2, "Shrink one line", "A name that is a little too long for its row", Overflow.Shrink).Height = 20;
        });
    }

    private static Label Show(Node page, int column, int row, string title, string text, Overflow overflow)
    {
        float x = 20 + column * 315, y = 20 + row * 230;
        page.Write(x, y, 15, title, SampleLook.Strong, SampleLook.Title);
        // Write counts from the top left, this node from the middle of 1280 by 720 with y upwards:
        // x 20 becomes -475.
        page.Add("ground", x - 640 + 145, 360 - y - 115).Sprite("panel_ink").At(x - 640 + 145, 360 - y - 110, 300, 170);
        Label label = page.Write(x + 5, y + 35, 20, "", SampleLook.Normal);
        label.Overflow = overflow;
        label.SetSize(280, 130);
        label.Spacing = new(0, 6);
        label.Text = text;
        return label;
    }
}
