/*
 * Stacks short messages that slide in, wait and fade. Say adds a line at the end of the list and
 * Arrange moves the lines to their places by index. Frame counts each line's time down and hands
 * expired ones to Remove, which drops them from the list before their fade ends.
 */
namespace Kit;

/// <summary>Short news at the edge: at most three lines, the newest below. Each goes by itself.</summary>
public sealed class Toasts : Behaviour
{
    private const int Most = 3, Width = 374, Height = 38, Step = Height + 8, Inside = 16, Icon = 24;
    private const float SlideIn = 40;

    /// <summary>
    /// Oldest first; Left is the seconds that remain in real time.
    /// </summary>
    private readonly List<(Node Line, float Left)> _lines = [];

    /// <param name="value">At the right end; may be empty.</param>
    public void Say(string icon, string text, string value = "")
    {
        while (_lines.Count >= Most)
        {
            Remove(0);
        }
        Node line = Node.Add("Toast", SlideIn);
        line.Plate(Width, Height);
        Scene.DestroyNow(line.Get<TouchArea>()); // nothing to press: touches go on to the world
        line.Add("Icon", Inside + Icon / 2f - Width / 2f).Sprite(icon, 2).SetSize(Icon, Icon);
        Label right = line.Text("Value", value, TextStyle.Strong, Tones.OnInk.Title, Width / 2f - Inside, 0, Pivot.Right);
        line.Text("Text", text, TextStyle.Strong, Tones.OnInk.Main, 2 * Inside + Icon - Width / 2f - 4, 0, Pivot.Left)
            .Within(Width - 3 * Inside - Icon - (int)right.PrintedSize.X - Sizes.Small);
        FadeTween fade = line.Add(new FadeTween { From = 0, To = 1, Duration = Times.Toast });
        // Applies the start of the fade at once, so the line does not flash before the tween first
        // runs.
        fade.Sample(0, false);
        _lines.Add((line, Times.ToastStay));
        Arrange();
    }

    protected override void Frame()
    {
        // Backwards, because Remove shifts the later indices.
        for (int i = _lines.Count - 1; i >= 0; i--)
        {
            float left = _lines[i].Left - FrameTime.RealDelta;
            _lines[i] = (_lines[i].Line, left);
            if (left <= 0)
            {
                Remove(i);
                Arrange();
            }
        }
    }

    private void Remove(int index)
    {
        Node line = _lines[index].Line;
        _lines.RemoveAt(index);
        // The node outlives its list entry until the fade ends, so Most does not count lines that
        // are fading.
        FadeTween.Begin(line, Times.Toast, 0).OnFinished.Set(() => Scene.Destroy(line));
    }

    private void Arrange()
    {
        for (int i = 0; i < _lines.Count; i++)
        {
            // With three lines the heights are 92, 46 and 0.
            MoveTween.Begin(_lines[i].Line, Times.Toast, new(0, (_lines.Count - 1 - i) * Step, 0)).Curve = Times.Overshoot;
        }
    }
}
