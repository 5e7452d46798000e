/*
 * Writes one prefab for each row of s_bullets. Each has two children, a burst of grains and a line
 * trail, and an EffectBullet component that finds them by their node names. The materials are
 * those that ParticleMaker writes into its own folder, so a look in the table must be the name of
 * one of them.
 */
using ContentBuilder.Models.Files;

namespace ContentBuilder.Models.Effects;

/// <summary>The five bullets. The game colours them, and multiplies their sizes and speeds with the height at which their owner is hit, about 25.</summary>
public sealed class BulletMaker : IContentMaker
{
    private const string Folder = "effect/Bullet";
    /// <summary>
    /// Sets both the time of the flight and, with 0.1 added, how long grains are given off: 0.6
    /// seconds, so they do not run dry before the bullet arrives.
    /// </summary>
    private const double FlightSeconds = 0.5;

    private static readonly (string Name, string Look, string Way, double Size, double Speed, double Life, int Rate)[] s_bullets =
    [
        ("Sparkles1", "mix_star", "LINE", 0.55, 0.8, 0.3, 130), ("Sparkles2", "mix", "LINE", 0.8, 0.5, 0.25, 170),
        ("SoapBubble", "mix_ring", "CURVE", 0.45, 0.6, 0.6, 60),
        ("FairyDust", "mix_star", "CURVE", 0.35, 1, 0.6, 140), ("Soul", "mix", "CURVE", 0.7, 0.3, 0.45, 120),
    ];

    public void Make(ContentOutput output)
    {
        foreach ((string name, string look, string way, double size, double speed, double life, int rate) in s_bullets)
        {
            Template grains = new Template("grains").With("Particles", new
            {
                Shared = (string[])[$"{ParticleMaker.Folder}/{look}.mat"],
                EndColour = "FFFFFF20",
                Rate = rate,
                Loop = false,
                Duration = FlightSeconds + 0.1,
                StartSize = size,
                EndSize = 0.2,
                StartSpeed = speed,
                Lifetime = life,
                Variation = 0.4,
                Spread = 180,
                Spin = 160,
                WorldSpace = true,
            });
            Template trail = new Template("trail")
                .With("LineStrip", new { Shared = (string[])[$"{ParticleMaker.Folder}/glow.mat"], StartWidth = 1, EndWidth = 4 })
                .With("EffectBulletLineTrail", new { m_effectBullet = "node:", m_startColor = "FFFFFF20", m_endColor = "FFFFFFC0", m_destroyTime = 0.4 });
            // The paths after "node:" must equal the names given to the two templates above.
            output.BuiltIn($"{Folder}/{name}.prefab", new Template(name) { Children = [grains, trail] }
                .With("EffectBullet", new { m_ps = "node:grains", m_lineTrail = "node:trail", m_type = way, m_moveSec = FlightSeconds }).ToText());
        }
    }
}
