namespace yxMobile;

/// <summary>What moves while the player is on the way to a zone: the picture of the place comes slowly nearer, and goes back.</summary>
public sealed partial class GuiManager
{
    public const string WalkClip = "walk_bg", SkyClip = "sky_high";

    /// <summary>Of the picture.</summary>
    public float animPlaceScale { get; set; } = 1;

    public static void AddJourneyClips(ClipPlayer player)
    {
        Add(WalkClip, seconds: 10, nearest: 1.1f);
        Add(SkyClip, seconds: 7, nearest: 1.14f); // one flies there

        void Add(string name, float seconds, float nearest)
        {
            var clip = new Clip { Name = name };
            clip.Animate("", $"{nameof(GuiManager)}.{nameof(animPlaceScale)}", new(new(0, 1), new(seconds / 2, nearest), new(seconds, 1)));
            player.Add(clip, name);
        }
    }
}
