/*
 * Builds and runs a single speech balloon from a picture, a turned tail, a message and two name
 * labels under one root node. Its controller calls Create, Set and Show in that order, moves the
 * node each frame, and calls Remove once IsPlaying gives false. Frame takes the balloon through
 * its states and sees from the fade tween's Enabled flag when a fade has ended. The side is fixed
 * at creation, and _direction mirrors the layout for it.
 */
namespace yxMobile;

/// <summary>
/// One speech balloon at the side of the main screen. Its tail points out of the screen, to who speaks. It fades in, stays as long as the options
/// say, and fades out.
/// </summary>
public sealed class BalloonUIView : Behaviour
{
    /// <summary>
    /// Widest line of the message itself, without the margins; a text of exactly 168 still stays on
    /// one line.
    /// </summary>
    public const int MESSAGE_LINE_WIDTH_MAX = 168;

    private const int MostCharacters = 160;

    private const int Margin = Sizes.Base;

    /// <summary>The room that the balloon's picture leaves for a tail.</summary>
    private const int Tail = 10;

    private readonly Sprite _balloon, _tail;
    private readonly Label _message;
    private readonly NameLabel _name, _group;
    private readonly FadeTween _fade;
    /// <summary>
    /// 1 for a balloon that opens from the left, -1 from the right; sideways offsets are multiplied
    /// by it.
    /// </summary>
    private readonly int _direction;
    private AnimationState _state;

    /// <summary>Seconds that it still stays.</summary>
    private float _left;

    private BalloonUIView(Node root, bool isRight)
    {
        _direction = isRight ? -1 : 1;
        root.Widget();
        _balloon = root.Add("Balloon").Sprite("balloon", 1);
        _balloon.Pivot = isRight ? Pivot.TopRight : Pivot.TopLeft;
        _tail = root.Add("Tail").Sprite("balloon_tail", 2);
        _tail.Pivot = Pivot.Bottom;
        _tail.SizeToPicture();
        // A quarter turn about its bottom, -90 degrees at the left and +90 at the right, puts that
        // end on the outer side.
        _tail.Node.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -_direction * MathF.PI / 2);
        _message = root.Text("Message", "", TextStyle.Small, Tones.OnPaper.Main, pivot: Pivot.TopLeft, depth: 3);
        _message.UseCodes = false;
        Pivot side = isRight ? Pivot.Right : Pivot.Left;
        _name = new(root.Text("Name", "", TextStyle.Tiny, Tones.OnInk.Main, _direction * Margin, Sizes.Hair, side, depth: 3).Outlined());
        _group = new(root.Text("Group", "", TextStyle.Tiny, Tones.OnInk.Main, pivot: side, depth: 3).Outlined());
        _fade = root.Add(new FadeTween { Duration = Times.WindowOpen, Enabled = false });
    }

    private enum AnimationState
    {
        None, Show, Loop, Hide, End
    }

    /// <param name="isRight">It opens from the right.</param>
    /// <param name="place">Of the upper corner at which it begins.</param>
    public static BalloonUIView Create(Node parent, bool isRight, Vector2 place)
    {
        Node root = parent.Add(isRight ? "BalloonUIViewR" : "BalloonUIViewL", place.X, place.Y);
        return root.Add(new BalloonUIView(root, isRight));
    }

    public void Set(Data data)
    {
        Sign(_name, data.name, data.nameColor);
        Sign(_group, data.groupName, data.groupNameColor);
        // Without a name the group moves down into the name's line.
        _group.Label.Node.LocalPosition = new(_direction * Margin, Sizes.Hair + (data.name.Length > 0 ? TextStyle.Tiny.Line : 0), 0);
        _message.Text = NameLabel.OneLine(data.message, MostCharacters);
        _message.Colour = data.messageColor;
        // The size is measured unwrapped here and once more below, because wrapping changes the
        // height that the balloon must enclose.
        if (_message.PrintedSize.X > MESSAGE_LINE_WIDTH_MAX)
        {
            _message.Overflow = Overflow.FreeHeight;
            _message.Width = MESSAGE_LINE_WIDTH_MAX;
        }
        Vector2 size = _message.PrintedSize + new Vector2(2 * Margin, 2 * Margin + Tail);
        _balloon.SetSize((int)size.X, (int)size.Y);
        _balloon.Colour = _tail.Colour = data.ballonColor;
        // Half way down the body, without the tail's room: for a height of 50, y is (10 - 50) / 2
        // = -20.
        _tail.Node.LocalPosition = new(-_direction * Tail, (Tail - _balloon.Height) / 2f, 0);
        // The message hangs from its left corner on both sides, but a right-hand balloon reaches
        // left from the root, so its whole width is taken off.
        _message.Node.LocalPosition = new(Margin - (_direction < 0 ? _balloon.Width : 0), -Margin, 0);
    }

    public void Show() => Fade(AnimationState.Show, from: 0, to: 1);

    public void Remove() => Scene.Destroy(Node);

    /// <summary>
    /// Scaling to 0 leaves the node active, so Frame goes on counting.
    /// </summary>
    public void SetVisible(bool visible) => Node.LocalScale = new(visible ? 1 : 0);

    /// <summary>
    /// Also true before Show, in state None, so that a new view is not taken for a finished one.
    /// </summary>
    public bool IsPlaying() => _state != AnimationState.End;

    protected override void Frame()
    {
        if (_state == AnimationState.Show && !_fade.Enabled)
        {
            _state = AnimationState.Loop;
            // Counting starts only after the fade-in, and the option is read at that moment.
            _left = Options.getBalloonShowTopListSec();
        }
        else if (_state == AnimationState.Loop && (_left -= FrameTime.RealDelta) < 0)
        {
            Fade(AnimationState.Hide, from: 1, to: 0);
        }
        else if (_state == AnimationState.Hide && !_fade.Enabled)
        {
            // Nothing is destroyed here: the owner learns of the end from IsPlaying and calls
            // Remove.
            _state = AnimationState.End;
        }
    }

    private static void Sign(NameLabel label, string text, Colour colour)
    {
        label.Text = text;
        label.Label.Colour = colour;
        label.Label.Node.Active = text.Length > 0;
    }

    private void Fade(AnimationState state, float from, float to)
    {
        _state = state;
        (_fade.From, _fade.To) = (from, to);
        // Play has to leave the tween enabled, since Frame takes a disabled one as finished.
        _fade.Restart();
        _fade.Play(forward: true);
    }

    /// <summary>
    /// Set does not read isRight; the side has to be passed to Create.
    /// </summary>
    public sealed class Data
    {
        /// <summary>An empty name is not shown.</summary>
        public string name = "", groupName = "", message = "";
        public Colour nameColor = Tones.OnInk.Main, messageColor = Tones.OnPaper.Main, ballonColor = Tones.AsDrawn;
        public Colour groupNameColor = DrawNameColorUtility.getFloatColor(DrawNameColorUtility.INDEX_COLOR_BALLOON_GROUP_NAME);

        /// <summary>The player's own lines stand at the right.</summary>
        public bool isRight;
    }
}
