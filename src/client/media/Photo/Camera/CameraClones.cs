namespace ScreenShot;

/// <summary>Copies of the game's cameras for a photo mode, which then hang on a rig of its own.</summary>
internal static class CameraClones
{
    private static readonly Vector3 s_turnedBack = new(0, 180, 0);

    /// <summary>A camera at that distance from the pivot, which looks back at it.</summary>
    public static Node LookingBack(Node eye, Node pivot, float distance)
    {
        Node clone = Clone(eye, pivot);
        clone.SetLocalPose(new(0, 0, distance), Angles.ToRotation(s_turnedBack), Vector3.One);
        return clone;
    }

    /// <summary>A camera that goes wherever the other one goes.</summary>
    public static Node Riding(Node eye, Node onCamera)
    {
        Node clone = Clone(eye, onCamera);
        clone.SetLocalPose(Vector3.Zero, Quaternion.Identity, Vector3.One);
        return clone;
    }

    /// <summary>Back to where it stood when it was made.</summary>
    public static void PutBack(Node clone, float distance) => clone.SetLocalPose(new(0, 0, distance), Angles.ToRotation(s_turnedBack), Vector3.One);

    private static Node Clone(Node eye, Node parent)
    {
        Node clone = eye.CopyAsleep();
        clone.Tag = ""; // the game finds its own cameras by theirs
        Scene.DestroyNow(clone.Get<BeamCursorControl>());
        clone.Active = true;
        clone.SetParent(parent);
        return clone;
    }
}
