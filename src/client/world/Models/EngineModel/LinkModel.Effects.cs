/*
 * Sizes the particles below the engine object, starts and stops them, and keeps the effect
 * children in step with the current action. SetUpParticles walks the node tree recursively, while
 * the play, stop and pause methods look their components up afresh on each call. Visibility runs
 * through the effectVisible flag: playEffectAnimation sets it by whether an action has a clip, and
 * setVisibleEffect carries it to a cached list of renderers.
 */
using System.Globalization;

namespace zq3d;

/// <summary>Particles, and the children tagged "effect", which show only during actions that they have a clip for.</summary>
public sealed partial class LinkModel
{
    private const string ParticleNode = "prefab:particle_";
    /// <summary>
    /// Compared with a squared length, so a model within about 0.00001 units of the origin counts
    /// as not placed.
    /// </summary>
    private const float AtOrigin = 1e-10f;

    public bool effectVisible;

    /// <summary>
    /// Filled by setVisibleEffect on first use and reused for as long as it is not null.
    /// </summary>
    private List<Renderer>? effectRenderers;

    /// <summary>Sets the nodes of particles up. The fourth field of such a node's name is its size in percent.</summary>
    public void attachParticle(float modelScale)
    {
        if (engineObject is { } node)
        {
            SetUpParticles(node);
        }
    }

    /// <summary>Particles are part of the engine object and go with it.</summary>
    public void detachParticle()
    {
    }

    public void stopParticle()
    {
        foreach (Particles particles in Below<Particles>.Of(engineObject))
        {
            particles.Stop();
        }
    }

    /// <summary>Not while the model still stands at the origin, where it has not been placed yet.</summary>
    public void playParticle()
    {
        if (engineObject is not { } node || node.Position.LengthSquared() < AtOrigin)
        {
            return;
        }
        foreach (Particles particles in Below<Particles>.Of(node))
        {
            if (particles.Stopped)
            {
                particles.Play();
            }
        }
    }

    public void pauseUpdateParticleEmitterController(bool pause)
    {
        foreach (ParticleEmitterController controller in Below<ParticleEmitterController>.Of(engineObject))
        {
            controller.pauseUpdate = pause;
        }
    }

    public void setVisibleEffect(bool visible)
    {
        effectVisible = visible;
        setVisibleEffect();
    }

    public void setVisibleEffect()
    {
        if (engineObject is not { } node)
        {
            return;
        }
        effectRenderers ??= [.. node.Children.Where(IsEffectChild).SelectMany(static child => Below<Renderer>.All(child))];
        foreach (Renderer renderer in effectRenderers)
        {
            // Both flags must be set. Neither changes here, so one call after a change of either
            // brings the renderers up to date.
            renderer.Enabled = effectVisible && visible;
        }
    }

    /// <param name="no">The action's number.</param>
    public void playEffectAnimation(string no)
    {
        if (engineObject is not { } node)
        {
            return;
        }
        foreach (Node child in node.Children)
        {
            if (!IsEffectChild(child) || child.Get<AnimationNumberMapper>() is not { } names || child.Get<ClipPlayer>() is not { } player)
            {
                continue;
            }
            // The child's own mapper turns the number into a clip name; a null state means that
            // this child has no clip for the action, and its player is left as it is.
            ClipState? state = player[names.GetNameFromNumber(no)];
            // While the model is hidden or missing, the flag keeps its last value.
            if (model?.isVisible() == true)
            {
                setVisibleEffect(state is not null);
            }
            if (state is not null)
            {
                player.Default = state.Clip;
                player.Play();
            }
        }
    }

    private static bool IsEffectChild(Node child) => child.Tag == EngineUtil.Tag.effect;

    private static bool IsEffect(Renderer renderer) => getTag(renderer.Node) == EngineUtil.Tag.effect;

    private void SetUpParticles(Node node)
    {
        if (NameHas(node, ParticleNode))
        {
            // "prefab:particle_a_b_80" splits so that index 3 holds 80, which gives a scale of
            // 0.8. A missing or unreadable field gives 1.
            bool isSized = float.TryParse(node.Name.Split('_').ElementAtOrDefault(3), CultureInfo.InvariantCulture, out float percent);
            node.LocalScale = new(isSized ? percent / 100 : 1);
            foreach (Particles particles in Below<Particles>.Of(node))
            {
                particles.ScaleWithParents = true;
                if (!firstCalled)
                {
                    particles.Stop();
                }
            }
        }
        // The walk goes on below particle nodes too, so a nested one gets its own local scale on
        // top of its parent's.
        foreach (Node child in node.Children)
        {
            SetUpParticles(child);
        }
    }
}
