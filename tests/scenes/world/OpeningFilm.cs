using Kit;

namespace Scenes.World;

/// <summary>
/// Takes the pictures of the film that new characters see first: an evening on the meadow, the lamp that wakes over the lake, and the game's
/// name. docs/films.md tells how they become the film.
/// </summary>
internal static class OpeningFilm
{
    private const int Width = 1280, Height = 720, Rate = 24;

    /// <summary>Seconds of the walk and of the whole film, and when the lamp wakes and the name comes.</summary>
    private const float WalkEnds = 6, Ends = 14, LampWakes = 7, NameComes = 10, Fade = 0.6f;

    private const float WalkSpeed = 42;

    public static void Take(string folder)
    {
        Directory.CreateDirectory(folder);
        Host.Open("Film", Width, Height, hidden: true);
        SceneRenderer.Samples = 4;
        Action<float> shot = Walk();
        for (int i = 0; i < Ends * Rate; i++)
        {
            float time = i / (float)Rate;
            if (time == WalkEnds)
            {
                shot = Lake();
            }
            shot(time);
            Host.Frame(1.0 / Rate);
            PngFile.Write(Path.Combine(folder, $"{i:000}.png"), Screen.Width, Screen.Height, Host.ReadScreen());
        }
        Scene.Clear();
        Host.Close();
    }

    /// <summary>Somebody walks home through the arch, and the camera follows.</summary>
    private static Action<float> Walk()
    {
        Scene.Clear(keep: true);
        SceneLook.Mood = LightMood.Dusk;
        var land = new Land(default, 0);
        Node girl = Cast.Person(37, "walk", land.At(0, 0), 0);
        Cast.Person(2, "stand", land.At(-95, 210), 100);
        Cast.Person(15, "talk", land.At(-60, 230), 250);
        Cast.Beast(1000, "stand", land.At(95, 190), 200);
        Cast.Beast(1000, "walk", land.At(130, 250), 240, 1);
        Box curtain = Curtain();
        return time =>
        {
            float way = time * WalkSpeed;
            girl.Position = land.At(MathF.Sin(way / 160) * 8, way);
            float follows = Eased(time / WalkEnds);
            land.Camera.Node.Position = land.Middle + new Vector3(40 - 30 * follows, 60 + 15 * follows, -150 + way);
            land.Camera.Node.Euler = new(7 - 2 * follows, -8 + 8 * follows, 0);
            curtain.Colour = Tones.Curtain.WithAlpha(Math.Max(1 - time / Fade, 1 - (WalkEnds - time) / Fade));
        };
    }

    /// <summary>From the dark lamp back to the first screen's view.</summary>
    private static Action<float> Lake()
    {
        const float near = 13, right = 12, up = -6;
        Scene.Clear(keep: true);
        SceneLook.Mood = LightMood.Dusk;
        Camera camera = BuiltIn.Load<Node>("title_dusk")!.Copy().GetBelow<Camera>()!;
        (float far, Vector3 view) = (camera.Fov, camera.Node.Euler);
        Node light = Scene.Find("lights")!;
        Box curtain = Curtain();
        Node name = UiRoot.Current!.Node.Child("SafeArea")!.Add("Name", -265, 260);
        Panel logo = name.Panel(1);
        Logo.Show(name);
        return time =>
        {
            float back = Eased((time - LampWakes) / (NameComes - LampWakes + 1));
            camera.Fov = near + (far - near) * back;
            camera.Node.Euler = view + new Vector3(up, right, 0) * (1 - back);
            light.Active = time >= LampWakes;
            logo.Alpha = Eased((time - NameComes) / 1.2f);
            curtain.Colour = Tones.Curtain.WithAlpha(Math.Max(1 - (time - WalkEnds) / Fade, 1 - (Ends - 1f / Rate - time) / Fade));
        };
    }

    private static Box Curtain() => Sample.Open().Add("Curtain").Add(new Box { Depth = 1000 }).Fill();

    private static float Eased(float share) => Math.Clamp(share, 0, 1) is var s ? s * s * (3 - 2 * s) : 0;
}
