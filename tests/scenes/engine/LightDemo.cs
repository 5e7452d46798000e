namespace Scenes.Drawing;

/// <summary>Toward the low sun: bloom, sun shafts, and lamps that light what stands around them.</summary>
public sealed class LightDemo : Demo
{
    private Camera? _camera;

    public override void Build()
    {
        var meadow = new Meadow();
        _camera = meadow.Camera;
        SceneLook.Mood = LightMood.Dusk;
        _camera.Node.Position = new(60, 150, 420);
        _camera.Node.Euler = new(-12, 240, 0);
        _camera.Node.Add<Bloom>().Enabled = false;
        _camera.Node.Add<SunShafts>().Enabled = false;
        for (int i = 0; i < 3; i++)
        {
            Vector3 at = new(-150 - i * 130, 0, 330 - i * 40);
            at.Y = Meadow.HeightAt(at.X, at.Z);
            _ = new Figure($"figure{i}", at, i * 70 + 40);
            meadow.Focus.Position = at;
            var lamp = new Node("lamp") { Position = at + new Vector3(30, 55, 20) };
            lamp.Add(new LightSource { Kind = LightKind.Point, Colour = Colour.Hex("FFD978"), Range = 220, Strength = 0.9f });
            new Facets().Box(default, new(9, 12, 9), Colour.Hex("FFE08A")).ToNode("flame", "BackGround", lamp);
        }
        bool had = SceneRenderer.Effects;
        SceneRenderer.Effects = true;
        Step("plain", static () => { });
        Step("bloom", () => Set<Bloom>(static b => (b.Intensity, b.Threshold) = (0.8f, 0.6f)));
        Step("sun shafts", () => Set<SunShafts>(static s => (s.Colour, s.Intensity) = (Colour.Hex("FFD19A"), 0.8f)));
        Step("lens flare", () =>
        {
            new Node("sun") { Position = _camera.Node.Position + Vector3.Normalize(SceneLook.Mood.SunFrom) * 4000 }.Add(new LensFlare { Colour = Colour.Hex("FFD19A") });
            _camera.Node.Add<FlareLayer>();
        });
        Step("only the lens", () =>
        {
            (_camera.Node.Get<Bloom>()!.Enabled, _camera.Node.Get<SunShafts>()!.Enabled) = (false, false);
            (_camera.Node.Position, _camera.Node.Euler) = (new(120, 130, 460), new(8, 240, 0));
            _camera.Node.Add<DepthOfField>().Focus = Scene.Find("figure0");
        });
        Step("a small model", () =>
        {
            _camera.Node.Get<DepthOfField>()!.Enabled = false;
            _camera.Node.Add<TiltShift>().BlurArea = 8;
        });
        Step("off again", () => SceneRenderer.Effects = had, 0);
    }

    private void Set<T>(Action<T> values) where T : Component
    {
        T effect = _camera!.Node.Get<T>()!;
        values(effect);
        effect.Enabled = true;
    }
}
