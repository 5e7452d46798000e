namespace Scenes.World;

/// <summary>Dust, sparks, blows, marks on the ground and the weather.</summary>
public sealed class EffectsDemo : Demo
{
    private readonly List<Node> _shown = [];
    private Vector3 _middle;

    public override void Build()
    {
        BuiltIn.Load<Node>("meadow")!.Copy();
        SceneLook.FogStart = 1000;
        SceneLook.FogEnd = 15500;
        _middle = Scene.Find("player_0")!.Position;
        Node camera = new Node("camera") { Position = _middle + new Vector3(0, 90, -260), Euler = new(13, 0, 0) }.Add(new Camera { IsMain = true, Clear = ClearMode.Sky, Fov = 44, Near = 5, Far = 40000 }).Node;
        camera.Add<FlyingCamera>();
        Show("hits", 0.15, "effect/Particle/CriticalEffect", "effect/Particle/DamageEffect", "effect/Particle/guard_ef", "effect/Particle/counter/counter_ef", "effect/Particle/BattleInEffect");
        Show("steps", 0.2, "effect/Particle/ParticleObjStomp", "effect/Particle/ParticleObjGrassDust", "effect/Particle/ParticleObjSmallDust", "effect/Particle/ParticleObjSplash", "effect/Particle/ParticleObjPuff");
        Show("blows", 0.09, "effect/SlashEffect/prefab_eff_r_attack01", "effect/SlashEffect/prefab_eff_r_attack02", "effect/SlashEffect/prefab_eff_r_attack08", "effect/SlashEffect/prefab_eff_r_attack09", "effect/jumpWave/jumpWave");
        Show("marks", 0.2, "effect/target_circle/target_circle_prefab", "effect/range_circle/range_circle_prefab", "effect/eff_map/eff_arrow_001a/eff_arrow_001a_prefab", "effect/tracking_arrow/tracking_arrow_prefab", "blobShadow");
        Show("not yet loaded", 0.1, "Silhouette/SilhouetteCharacterPC", "Silhouette/SilhouetteCharacterPC2", "Silhouette/SilhouetteCharacterNPC", "Silhouette/SilhouetteCharacterNPC2", "Silhouette/SilhouetteCharacterMonster");
        Show("found things", 1.3, "TreasureBoxEffect/eff_box_001a", "Silhouette/DrawObjInfo_Goal", "effect/eff_map/eff_arrow_002a/eff_arrow_002a_prefab");
        Step("skills", () =>
        {
            _shown.ForEach(static n => Scene.DestroyNow(n));
            _shown.Clear();
            for (int i = 0; i < 8; i++)
            {
                Node effect = Cast.Package($"MI1000{i + 1}0").Load<Node>($"eff_00{i + 1}_prefab")!.Copy();
                effect.Position = _middle + new Vector3((i - 3.5f) * 46, 2, i % 2 * 70 - 30);
                _shown.Add(effect);
            }
        }, 0.45);
        foreach (string weather in (string[])["Sakura", "Rain", "SnowStorm", "Firefly", "FireWorksBig", "Fog"])
        {
            Show(weather, weather.StartsWith("Fire", StringComparison.Ordinal) ? 1 : 3, $"effect/Particle/ParticleObj{weather}");
        }
        Check("nothing is missing", static () => BuiltIn.Missing.Count == 0);
    }

    private void Show(string name, double seconds, params string[] effects) => Step(name, () =>
    {
        _shown.ForEach(static n => Scene.DestroyNow(n));
        _shown.Clear();
        for (int i = 0; i < effects.Length; i++)
        {
            Node effect = BuiltIn.Load<Node>(effects[i])!.Copy();
            bool projected = effect.Get<GroundProjector>() is not null;
            effect.Position = _middle + new Vector3((i - (effects.Length - 1) / 2f) * 62, projected ? 50 : name == "hits" ? 26 : 2, 0);
            _shown.Add(effect);
        }
    }, seconds);
}
