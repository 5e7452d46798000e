namespace zq3d;

/// <summary>Names and small helpers around the engine objects of models.</summary>
public static partial class EngineUtil
{
    public const float GlobalModelScale = 3.2f, ConverScale = 1, ConverScaleInTransform = 1;

    /// <summary>The own character can be clicked only while it can be chosen as a target.</summary>
    public static void setPlayerTouchEnable(bool enable)
    {
        foreach (Collider collider in Below<Collider>.Of(Scene.FindTag(Tag.player), inactiveToo: false))
        {
            collider.Enabled = enable;
        }
    }

    /// <summary>Tags of nodes.</summary>
    public static class Tag
    {
        public const string character = "character";
        public const string player = "Player";
        public const string map = "map";
        public const string sky = "sky";
        public const string targetCircle = "targetCircle";
        public const string effect = "effect";
        public const string cutout = "cutout";
        public const string skysphere = "skysphere";
        public const string categoryRoot = "categoryRoot";
    }
}
