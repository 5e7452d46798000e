/*
 * Shows a short burst at the place of a vanished character. Show loads the effect, hangs a copy of
 * the body beneath it and only then lets both enter the scene, while CopyBody aims the emitters at
 * the copied skin and Fade makes the other renderers fade out. The body itself is only read, and
 * timed destroys remove what was made.
 */
namespace yxMobile;

/// <summary>A dead character vanishes: a copy of its body fades and gives off particles.</summary>
internal static class DeathPuff
{
    /// <summary>
    /// The copy outlasts its fade by 0.1 s, and the effect stays longer still for its particles.
    /// </summary>
    private const float FadeSeconds = 0.8f, BodySeconds = 0.9f, EffectSeconds = 3;
    private const int VerticesPerParticle = 8, FewestParticles = 10, MostParticles = 120;
    private const PlaySE_ID Sound = (PlaySE_ID)2006;

    /// <param name="scale">1 is usual.</param>
    public static void Show(Node body, float scale, CSEManager? sounds)
    {
        if (ZQResources.Load<Node>("effect/Particle/ParticleObjPuff")?.CopyAsleep() is not { } puff)
        {
            return;
        }
        puff.Position = body.Position;
        puff.LocalScale = new(scale);
        // A body without a skin still gets the effect, but neither copy nor sound.
        Node? copy = body.GetBelow<SkinRenderer>() is null ? null : CopyBody(body, puff);
        puff.EnterScene();
        if (copy is not null)
        {
            sounds?.Play3DSE(Sound, copy);
            Scene.Destroy(copy, BodySeconds);
        }
        Scene.Destroy(puff, EffectSeconds);
    }

    private static Node CopyBody(Node body, Node puff)
    {
        Node copy = body.CopyAsleep();
        copy.Name = "ObjForParticle";
        copy.Get<ModelBehaviour>()?.Enabled = false;
        copy.SetParent(puff);
        copy.Position = body.Position;
        copy.Rotation = body.Rotation;
        // The copy is a child of the puff, whose scale must be divided out: world scale 3 under a
        // puff of scale 1.5 gives 2.
        copy.LocalScale = body.WorldScale / puff.LocalScale;

        SkinRenderer skin = copy.GetBelow<SkinRenderer>(inactiveToo: true)!;
        var renderers = new List<Renderer>();
        puff.CollectBelow(renderers, inactiveToo: true);
        foreach (Renderer renderer in renderers)
        {
            if (renderer is not Particles emitter)
            {
                Fade(renderer);
            }
            else if (!emitter.Node.IsBelow(copy))
            {
                emitter.Body = skin;
                // A mesh of 400 vertices gives 50 particles, one of 2000 gives 250, cut to 120,
                // and a missing mesh gives 0, raised to 10.
                emitter.Burst = Math.Clamp((skin.Mesh?.Positions.Length ?? 0) / VerticesPerParticle, FewestParticles, MostParticles);
            }
        }
        return copy;
    }

    private static void Fade(Renderer renderer)
    {
        foreach (Material? material in renderer.Own)
        {
            material?.Shader = Shader.Find("EffectAlpha")!;
            // The materials have their own timer, as long as the effect's, so they outlast the
            // copy that wears them.
            Scene.Destroy(material, EffectSeconds);
        }
        renderer.Node.Add<AutoFadeAllMaterials>().SetParam(renderer, FadeSeconds);
    }
}
