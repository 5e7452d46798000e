/*
 * Shows groups of effects on the meadow, one group to a step. The local Show registers a step that
 * destroys the nodes in _shown, then sets the new effects in a row around the middle of the land
 * and remembers them. The skills come from packages instead of the built-in assets, and Spell
 * builds its line and glow by hand between two people. _land must exist before the first step
 * runs.
 */
namespace Scenes.World;

/// <summary>Dust, sparks, blows, marks on the ground and the weather.</summary>
public sealed class EffectsDemo : Demo
{
    /// <summary>
    /// The effects now on the land. A node left out of this list would stay there through the steps
    /// that follow.
    /// </summary>
    private readonly List<Node> _shown = [];
    private Land _land = null!;

    public override void Build()
    {
        SharedState.MakeObjects();
        _land = new(new(0, 90, -260), 13);
        Show("hits", 0.15, "effect/Particle/CriticalEffect", "effect/Particle/DamageEffect", "effect/Particle/guard_ef",
            "effect/Particle/counter/counter_ef", "effect/Particle/BattleInEffect");
        Show("steps", 0.2, "effect/Particle/ParticleObjStomp", "effect/Particle/ParticleObjGrassDust",
            "effect/Particle/ParticleObjSmallDust", "effect/Particle/ParticleObjSplash", "effect/Particle/ParticleObjPuff");
        Show("blows", 0.09, "effect/SlashEffect/prefab_eff_r_attack01", "effect/SlashEffect/prefab_eff_r_attack02",
            "effect/SlashEffect/prefab_eff_r_attack08", "effect/SlashEffect/prefab_eff_r_attack09", "effect/jumpWave/jumpWave");
        Show("marks", 0.2, "effect/target_circle/target_circle_prefab", "effect/range_circle/range_circle_prefab",
            "effect/eff_map/eff_arrow_001a/eff_arrow_001a_prefab", "effect/tracking_arrow/tracking_arrow_prefab", "blobShadow");
        Show("not yet loaded", 0.1, "Silhouette/SilhouetteCharacterPC", "Silhouette/SilhouetteCharacterPC2",
            "Silhouette/SilhouetteCharacterNPC", "Silhouette/SilhouetteCharacterNPC2", "Silhouette/SilhouetteCharacterMonster");
        Show("found things", 1.3, "TreasureBoxEffect/eff_box_001a", "Silhouette/DrawObjInfo_Goal", "effect/eff_map/eff_arrow_002a/eff_arrow_002a_prefab");
        Step("skills", () =>
        {
            _shown.ForEach(static n => Scene.DestroyNow(n));
            _shown.Clear();
            for (int i = 0; i < 8; i++)
            {
                // The eight skills are MI100010 to MI100080, with prefabs eff_001 to eff_008.
                Node effect = Cast.Package($"MI1000{i + 1}0").Load<Node>($"eff_00{i + 1}_prefab")!.Copy();
                // Odd ones stand 70 further back, so that neighbours 46 apart overlap less.
                effect.Position = _land.Middle + new Vector3((i - 3.5f) * 46, 2, i % 2 * 70 - 30);
                _shown.Add(effect);
            }
        }, 0.45);
        foreach (string weather in (string[])["Sakura", "Rain", "SnowStorm", "Firefly", "FireWorksBig", "Fog"])
        {
            // Firefly and FireWorksBig get 1 second, the other weather 3.
            Show(weather, weather.StartsWith("Fire", StringComparison.Ordinal) ? 1 : 3, $"effect/Particle/ParticleObj{weather}");
        }
        Step("a line between two, one of them glows", Spell);
    }

    private void Spell()
    {
        _shown.ForEach(static n => Scene.DestroyNow(n));
        Node from = Cast.Person(9, "cast", _land.At(-90, 0), 90), to = Cast.Person(4, "ready", _land.At(60, 20), 250);
        LineStrip line = new Node("line").Add<LineStrip>();
        line.Shared = [new Material(Shader.Find("ORV/Particles/Additive")!)];
        (line.StartWidth, line.EndWidth, line.StartColour, line.EndColour) = (10, 3, Colour.Hex("C9A4FF"), Colour.Hex("74BEFF00"));
        for (int i = 0; i <= 24; i++)
        {
            // The sine lifts the line into an arc: 30 above the figures' positions at both ends,
            // 70 at point 12. Dividing by 24f keeps the fractions that whole numbers would lose.
            line.Points.Add(Vector3.Lerp(from.Position, to.Position, i / 24f) + new Vector3(0, 30 + MathF.Sin(i / 24f * MathF.PI) * 40, 0));
        }
        Material material = to.Child("ch1:body")!.Get<SkinRenderer>()!.Own[0]!;
        // The shader comes first, as the values after it are meant for its properties. Only the
        // first material of the body glows; face and legs keep theirs.
        material.Shader = Shader.Find("4x4ark/GlowHiddenORV")!;
        material.Set("_GlowColor", new Colour(0.5f, 1, 1));
        material.Set("_ScaleTrick", Colour.White);
        material.Set("_ModelScale", 1f);
        material.Set("_Outline", 0.12f);
    }

    private void Show(string name, double seconds, params string[] effects) => Step(name, () =>
    {
        _shown.ForEach(static n => Scene.DestroyNow(n));
        _shown.Clear();
        for (int i = 0; i < effects.Length; i++)
        {
            Node effect = BuiltIn.Load<Node>(effects[i])!.Copy();
            bool projected = effect.Get<GroundProjector>() is not null;
            // The row is centred for any count: five effects run from -124 to 124, a single one is
            // at 0. Projectors hang 50 above the middle, hits are at 26, and the rest lie just
            // over the ground.
            effect.Position = _land.Middle + new Vector3((i - (effects.Length - 1) / 2f) * 62, projected ? 50 : name == "hits" ? 26 : 2, 0);
            _shown.Add(effect);
        }
    }, seconds);
}
