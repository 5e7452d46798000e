namespace yxMobile;

/// <summary>Takes away what has moved back to the position where it came from.</summary>
[Spare]
public sealed class ZQTweenPotisionFinishedDestroy : Behaviour
{
    public void OnFinishedDestroy(Node tmp)
    {
        Log.Debug($"OnFinishedDestroy Name:{tmp.Name}");
        if (tmp.Get<MoveTween>() is { } tween && Vector3.DistanceSquared(tmp.LocalPosition, tween.From) < Vector3D.SamePlace)
        {
            Log.Debug($"OnFinishedDestroy from Name:{tmp.Name}");
            Scene.Destroy(tmp);
        }
    }
}
