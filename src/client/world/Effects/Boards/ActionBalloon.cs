/*
 * Shows a short-lived tag with an action's text and, in a row of its own, a prefix and a
 * character's name. Create puts it over the balloons already in the list, Init then fills and
 * sizes it, and Started has the node destroyed after m_dispTime.
 */
namespace gameMainParts;

/// <summary>Names an action, and at whom it goes, for a moment.</summary>
public sealed class ActionBalloon : Behaviour
{
    private const float m_dispTime = 1.5f;
    private const int Height = 28, SideMargins = 40, LeastWidth = 60, DepthStep = 10;
    private const float NameY = -24;

    private readonly Sprite m_baseBalloon;
    private readonly NameLabel m_labelPrefix, m_labelCharaName, m_labelActionText;

    private ActionBalloon(Node root, int depth)
    {
        m_baseBalloon = root.Add("Body").Sprite("tag", depth);
        m_labelActionText = new(root.Text("Action", "", TextStyle.Small, Tones.OnButton.Bright, depth: depth + 1));
        m_labelPrefix = new(root.Text("Prefix", "", TextStyle.Tiny, Tones.OnInk.Second, pivot: Pivot.Left, depth: depth + 1).Outlined());
        m_labelCharaName = new(root.Text("Name", "", TextStyle.Tiny, Tones.OnInk.Main, pivot: Pivot.Left, depth: depth + 1).Outlined());
    }

    /// <summary>A new balloon over those that the list has.</summary>
    /// <param name="depth">The greatest of what else lies there.</param>
    public static ActionBalloon Create(Node list, int depth)
    {
        foreach (Node other in list.Children)
        {
            // Labels lie one above their body. With depth 5 and no other balloon the body gets 15
            // and the labels 16; the next balloon gets 26 and 27.
            depth = Math.Max(depth, other.Get<ActionBalloon>()?.m_labelActionText.Label.Depth ?? 0);
        }
        Node root = list.Add(nameof(ActionBalloon));
        return root.Add(new ActionBalloon(root, depth + DepthStep));
    }

    /// <param name="typeFrom">It stands over the one who acts.</param>
    public void Init(string actionName, string prefix, string charaName, bool typeFrom, int effectType)
    {
        m_labelActionText.Text = actionName;
        // The text has to be set before its printed width is read: a width of 100 gives 140, one
        // of 15 gives the least, 60.
        m_baseBalloon.SetSize((int)Math.Max(m_labelActionText.Label.PrintedSize.X + SideMargins, LeastWidth), Height);
        m_baseBalloon.Colour = typeFrom ? Tones.Effects.ActsBalloon : Tones.Effects.OtherBalloon;
        float left = -m_baseBalloon.Width / 2f;
        // Without a name the prefix is left out as well.
        m_labelPrefix.Text = charaName.Length > 0 ? prefix : "";
        m_labelPrefix.Label.Node.LocalPosition = new(left, NameY, 0);
        m_labelCharaName.Text = charaName;
        // Starts where the prefix ends, so the prefix must have its text by now.
        m_labelCharaName.Label.Node.LocalPosition = new(left + m_labelPrefix.Label.PrintedSize.X + Sizes.Small, NameY, 0);
    }

    public void SetShowName(bool showName) => m_labelCharaName.Label.Enabled = showName;

    protected override void Started() => Scene.Destroy(Node, m_dispTime);
}
