namespace yxMobile;

public sealed partial class SkillSphereController
{
    /// <summary>A line between two skills: its dark bed has the whole length, and the bright part grows along it.</summary>
    public sealed class ConnectLineWidgets
    {
        public const int Width = 6, BedWidth = 10;

        public readonly Widget m_line, m_glow, m_shadow;

        /// <summary>It begins without length.</summary>
        public ConnectLineWidgets(Node connetline, int length)
        {
            m_line = connetline.Get<Widget>()!;
            m_glow = connetline.Child("Glow")!.Get<Widget>()!;
            m_shadow = connetline.Child("Black")!.Get<Widget>()!;
            m_shadow.SetSize(BedWidth, length);
            SetCurrentLine(0);
        }

        /// <param name="current">Percent of the whole length.</param>
        public void SetCurrentLine(float current)
        {
            int height = (int)(m_shadow.Height * current / 100);
            m_line.SetSize(Width, height);
            m_glow.SetSize(m_glow.Width, height);
        }

        /// <summary>Upwards from the parent's place; the owner turns the node.</summary>
        internal static Node Create(Node parent)
        {
            Node line = parent.Add("ConnectLine");
            Bar(line, LineDepth, Tones.Reward);
            Bar(line.Add("Glow"), LineDepth - 1, Tones.Reward.WithAlpha(0.35f));
            Bar(line.Add("Black"), LineDepth - 2, Tones.InkLight);
            return line;
        }

        private static void Bar(Node node, int depth, Colour colour) =>
            node.Add(new Box { Depth = depth, Colour = colour, Pivot = Pivot.Bottom }).SetSize(0, 0);
    }
}
