namespace gameMainParts;

/// <summary>The sparks of a hit, and the flash of the body that takes it.</summary>
public sealed partial class AttackKeepAndEffect
{
    public const int DAMAGEOBJ_MAX = 10;

    private const float FlashSeconds = 0.4f, FlashAlpha = 0.6f;

    private readonly Node?[] m_damageObj = new Node?[DAMAGEOBJ_MAX];
    private Node? m_linkCharactersTransform;

    /// <summary>Does nothing while all slots are taken.</summary>
    /// <param name="type">One of the DAMAGETYPE constants.</param>
    /// <param name="pos">In the engine's space.</param>
    /// <param name="body">What flashes; null for nothing.</param>
    public void createDamageObject(int type, Vector3 pos, Node? body, Colour color)
    {
        int slot = Array.FindIndex(m_damageObj, static sparks => !sparks.Live());
        string path = type switch
        {
            DAMAGETYPE_CRITICAL or DAMAGETYPE_SKILL or DAMAGETYPE_MAGIC_CRITICAL or DAMAGETYPE_SKILL_CRITICAL or DAMAGETYPE_MAGIC =>
                "effect/Particle/CriticalEffect",
            DAMAGETYPE_GUARD => "effect/Particle/guard_ef",
            DAMAGETYPE_COUNTERATTACK => "effect/Particle/counter/counter_ef",
            _ => "effect/Particle/DamageEffect",
        };
        if (slot < 0 || ZQResources.Load<Node>(path)?.Copy(m_linkCharactersTransform) is not { } sparks)
        {
            return;
        }
        sparks.Position = pos;
        m_damageObj[slot] = sparks;
        Flash(body, color);
    }

    public void updateDamageObject()
    {
        foreach (ref Node? sparks in m_damageObj.AsSpan())
        {
            if (sparks.Live() && !IsSparkling(sparks))
            {
                Scene.DestroyNow(sparks);
                sparks = null;
            }
        }
    }

    private static bool IsSparkling(Node sparks)
    {
        foreach (Particles particles in Below<Particles>.Of(sparks))
        {
            if (particles.Alive())
            {
                return true;
            }
        }
        return false;
    }

    private static void Flash(Node? body, Colour colour) => body?.Get<ShaderGlowORV>()?.SetDamageFlash(colour, show: true, FlashSeconds);

    /// <summary>Halfway between the light in which the body stands and white.</summary>
    private static Colour FlashColour(Node? body) =>
        Colour.Mix(body?.Get<ModelBehaviour>()?.getCharaAmbient()?.GoalColor ?? Colour.White, Colour.White, 0.5f).WithAlpha(FlashAlpha);
}
