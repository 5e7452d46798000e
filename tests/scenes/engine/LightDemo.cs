/*
 * Looks toward a low sun at three people with lamps and switches the camera's effects on one by
 * one. Build adds bloom and sun shafts switched off, so the first step shows the plain picture,
 * and Set turns them on later. Effects gather from step to step until a step switches some off.
 * SceneRenderer.Effects is shared beyond this scene, so its old value is kept and put back at the
 * end.
 */
using Scenes.World;

namespace Scenes.Drawing;

/// <summary>Toward the low sun: bloom, sun shafts, and lamps that light what stands around them.</summary>
public sealed class LightDemo : Demo
{
    private Camera? _camera;

    public override void Build()
    {
        var land = new Land(new(60, 60, 160), -2);
        _camera = land.Camera;
        _camera.Node.Euler = new(-2, 240, 0);
        SceneLook.Mood = LightMood.Dusk;
        _camera.Node.Add<Bloom>().Enabled = false;
        _camera.Node.Add<SunShafts>().Enabled = false;
        for (int i = 0; i < 3; i++)
        {
            Vector3 at = land.At(-90 - i * 60, 90 - i * 30);
            // The name matters: the depth of field later looks up figure0 to focus on it.
            Cast.Person(i + 3, "talk", at, i * 70 + 40).Name = $"figure{i}";
            var lamp = new Node("lamp") { Position = at + new Vector3(20, 35, 10) };
            lamp.Add(new LightSource { Kind = LightKind.Point, Colour = Colour.Hex("FFD978"), Range = 120, Strength = 0.5f });
            new Facets().Box(default, new(5, 7, 5), Colour.Hex("FFE08A")).ToNode("flame", "BackGround", lamp);
        }
        bool had = SceneRenderer.Effects;
        SceneRenderer.Effects = true;
        Step("plain", static () => { });
        Step("bloom", () => Set<Bloom>(static b => (b.Intensity, b.Threshold) = (0.8f, 0.6f)));
        Step("sun shafts", () => Set<SunShafts>(static s => (s.Colour, s.Intensity) = (Colour.Hex("FFD19A"), 0.8f)));
        Step("lens flare", () =>
        {
            // Stands 4000 away from the camera in the direction the light comes from, so the flare
            // sits where the sun would be.
            new Node("sun") { Position = _camera.Node.Position + Vector3.Normalize(SceneLook.Mood.SunFrom) * 4000 }.Add(new LensFlare { Colour = Colour.Hex("FFD19A") });
            _camera.Node.Add<FlareLayer>();
        });
        Step("only the lens", () =>
        {
            (_camera.Node.Get<Bloom>()!.Enabled, _camera.Node.Get<SunShafts>()!.Enabled) = (false, false);
            _camera.Node.Euler = new(8, 240, 0);
            _camera.Node.Add<DepthOfField>().Focus = Scene.Find("figure0");
        });
        Step("a small model", () =>
        {
            // Goes off first, so that its blur doesn't mix with that of the tilt shift.
            _camera.Node.Get<DepthOfField>()!.Enabled = false;
            _camera.Node.Add<TiltShift>().BlurArea = 8;
        });
        Step("off again", () => SceneRenderer.Effects = had, 0);
    }

    /// <summary>
    /// The effect must already be on the camera, as Get finds it and doesn't add it. The values are
    /// set before it is enabled, so it doesn't start with other ones.
    /// </summary>
    private void Set<T>(Action<T> values) where T : Component
    {
        T effect = _camera!.Node.Get<T>()!;
        values(effect);
        effect.Enabled = true;
    }
}
