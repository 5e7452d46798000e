namespace zq3d;

/// <summary>Circles and shadows on the ground, and the model's colliders.</summary>
public sealed partial class LinkModel
{
    public const int RANGE_CIRCLE_MAX = 10;

    private const string RangeCirclePath = "effect/range_circle/range_circle_prefab";
    private const string BodyCollider = "null_c_body", TouchCollider = "null_c_touch";

    /// <summary>Above the model's feet.</summary>
    private const float ProjectorHeight = 50, RangeCircleHeight = 5;

    /// <summary>Only the model of the target's mark has one.</summary>
    public Node? targetCircle { get; private set; }

    /// <param name="fieldOfView">Degrees.</param>
    [Spare]
    public static Node? createShadow(Node parent, float fieldOfView, float aspectRatio)
    {
        if (Project("blobShadow", parent, ProjectorHeight / parent.LocalScale.Y) is not { } shadow)
        {
            Log.Warning("[AssetBuilder] not found blobShadow");
            return null;
        }
        DummyProjector projector = shadow.GetOrAdd<DummyProjector>();
        projector.fieldOfView = fieldOfView;
        projector.aspectRatio = aspectRatio;
        return shadow;
    }

    /// <summary>A circle that is free; for a sub-target, the one that shows a sub-target already.</summary>
    /// <returns>Null when the model has too many.</returns>
    public RangeCircleAnimation? getEmptyRangeCircleAnimation(bool isSubTarget)
    {
        RangeCircleAnimation? free = null;
        int count = 0;
        foreach (RangeCircleAnimation circle in Below<RangeCircleAnimation>.Of(engineObject))
        {
            if (isSubTarget && circle.IsInUse && circle.IsSubTarget)
            {
                return circle;
            }
            free ??= circle.IsInUse ? null : circle;
            count++;
        }
        return free ?? (count < RANGE_CIRCLE_MAX || isSubTarget ? addRangeCircleAnimation() : null);
    }

    public RangeCircleAnimation? addRangeCircleAnimation()
    {
        RangeCircleAnimation? circle = engineObject is { } node ? Project(RangeCirclePath, node, RangeCircleHeight)?.Get<RangeCircleAnimation>() : null;
        circle?.resetRangeCircle();
        return circle;
    }

    /// <param name="limit">How many unused circles stay.</param>
    public void destroyNoUseRangeCircleAnimation(int limit)
    {
        int unused = 0;
        foreach (RangeCircleAnimation circle in Below<RangeCircleAnimation>.Of(engineObject))
        {
            if (!circle.IsInUse && ++unused > limit)
            {
                Scene.DestroyNow(circle.Node); // now, so that nobody takes it in the rest of the frame
            }
        }
    }

    /// <summary>For developers: shows where the model can be clicked.</summary>
    public void ShowTouchCollision(bool show)
    {
        foreach (Collider collider in Below<Collider>.Of(engineObject))
        {
            if (NameHas(collider.Node, TouchCollider))
            {
                collider.Node.Get<Renderer>()?.Enabled = show;
            }
        }
    }

    /// <summary>All but those of the body and of touches.</summary>
    public void setColliderEnable(bool enable)
    {
        foreach (Collider collider in Below<Collider>.Of(engineObject))
        {
            if (!NameHas(collider.Node, ColliderMark))
            {
                collider.Enabled = enable;
            }
        }
    }

    /// <summary>Switches off the colliders that come before the body's.</summary>
    /// <returns>0 unless the body's collider is a ball.</returns>
    [Spare]
    public float getNullCBodyRadius()
    {
        foreach (Collider collider in Below<Collider>.Of(engineObject))
        {
            if (NameHas(collider.Node, BodyCollider))
            {
                return collider.Kind == ColliderKind.Ball ? collider.Radius * collider.Node.LocalScale.X : 0;
            }
            collider.Enabled = false;
        }
        return 0;
    }

    /// <summary>A copy of a template that looks down from above a node.</summary>
    private static Node? Project(string path, Node parent, float height)
    {
        Node? mark = ZQResources.Load<Node>(path, isUsedLocalizeAssets: true)?.Copy(parent);
        mark?.SetLocalPose(new(0, height, 0), Angles.ToRotation(new(90, 0, 0)), Vector3.One);
        return mark;
    }
}
