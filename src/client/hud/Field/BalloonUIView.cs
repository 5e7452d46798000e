namespace yxMobile;

/// <summary>One speech balloon at the edge of the screen.</summary>
public sealed partial class BalloonUIView
{
    public sealed class Data
    {
        /// <summary>An empty name is not shown.</summary>
        public string name = "", groupName = "", message = "";
        public Colour nameColor = Colour.White, messageColor = Colour.Black, ballonColor = Colour.White;
        public Colour groupNameColor = DrawNameColorUtility.getFloatColor(DrawNameColorUtility.INDEX_COLOR_BALLOON_GROUP_NAME);

        /// <summary>The player's own lines stand at the right.</summary>
        public bool isRight;
    }
}
