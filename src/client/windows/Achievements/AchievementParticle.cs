namespace yxMobile;

/// <summary>Stars over a reward. There is one instance of the effect, and it lives as long as the panel.</summary>
public sealed class AchievementParticle : Behaviour
{
    private const string Effect = "effect/Particle/ParticleObjGetSkill";

    private Node? _instance;

    public void Play()
    {
        if (_instance is null && BuiltIn.Load<Node>(Effect)?.Copy(Node) is { } copy)
        {
            (copy.LocalPosition, copy.LocalScale) = (Vector3.Zero, Vector3.One);
            CharaViewRenderPanel.SetModelLayerRecursive(copy, UiRoot.Layer);
            _instance = copy;
        }
        StatAllocationPowerupEffect.PlayParticleSystem(_instance);
    }
}
