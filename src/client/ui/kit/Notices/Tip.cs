/*
 * Fits a paper tip around its title and text, then places it so that its arrow ends at a given
 * point. Say measures the texts and sizes the ground and its shadow. PointAt reads that size, so
 * it must follow Say and be repeated when new words change it.
 */
namespace Kit;

/// <summary>A few words about what lies below its arrow.</summary>
public sealed class Tip : Behaviour
{
    private const int Inside = 20, LeastWidth = 200, MostText = 420, ArrowX = 50, ArrowSink = 3;

    public required Label Title { get; init; }
    public required Label Text { get; init; }
    public required Node Arrow { get; init; }

    /// <param name="title">May be empty.</param>
    public void Say(string title, string text)
    {
        Title.Text = title;
        Text.Text = text;
        // Measured unwrapped first; without this a second call would measure within the earlier
        // wrapped width.
        Text.Overflow = Overflow.FreeSize;
        if (Text.PrintedSize.X > MostText)
        {
            Text.Overflow = Overflow.FreeHeight;
            Text.SetSize(MostText, Text.Height);
        }
        float head = title.Length > 0 ? TextStyle.Strong.Line + Sizes.Hair : 0;
        int width = Math.Max(LeastWidth, (int)MathF.Ceiling(Math.Max(Title.PrintedSize.X, Text.PrintedSize.X)) + 2 * Inside);
        int height = (int)MathF.Ceiling(head + Text.PrintedSize.Y) + 2 * Inside - Sizes.Small;
        Node.Get<Widget>()!.SetSize(width, height);
        Node.Child("Shadow")!.Get<Widget>()!.SetSize(width, height);
        float left = Inside - width / 2f, top = height / 2f - Inside + Sizes.Hair;
        Title.Node.LocalPosition = new(left, top, 0);
        Text.Node.LocalPosition = new(left, top - head, 0);
        Arrow.LocalPosition = new(ArrowX - width / 2f, ArrowSink - height / 2f, 0);
    }

    /// <summary>Puts the end of the arrow at a place on the parent.</summary>
    public void PointAt(float x, float y)
    {
        // At width 200 the middle lies 50 right of x, putting the arrow back on x. The 11 is the
        // arrow's height of 14 less ArrowSink.
        Widget ground = Node.Get<Widget>()!;
        Node.LocalPosition = new(x + ground.Width / 2f - ArrowX, y + ground.Height / 2f + 11, 0);
    }
}
