/*
 * Measures the drawing of up to 100 figures that share one body mesh, over a ground of 20,000
 * triangles. Show sets how many are active, Pose bends just those, and Frame poses, draws and
 * waits for the graphics card. The last measurement cuts the shared mesh down to one triangle and
 * removes the ground, so that little but the submission remains. It has to stay last, because the
 * cut changes all figures.
 */
using Scenes.Drawing;

namespace Bench;

/// <summary>A hundred bending figures over 20,000 triangles of ground, as they are drawn in a busy place.</summary>
public sealed class DrawingFigures : Measurement
{
    private readonly List<Figure> _figures = [];
    /// <summary>
    /// Set by Show and read by Pose, so that hidden figures cost no posing.
    /// </summary>
    private int _shown;
    private float _phase;

    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        Ground();
        Camera camera = new Node("camera") { Position = new(0, 250, -420), Euler = new(14, 0, 0) }.Add<Camera>();
        (camera.Clear, camera.Fov, camera.Near, camera.Far) = (ClearMode.Sky, 45, 10, 4500);
        var material = new Material(Shader.Find("CharacterAlpha")!, "body");
        for (int i = 0; i < 100; i++)
        {
            // Ten rows of ten, 70 apart across and 80 apart in depth by whole division. Figure 37
            // stands at x 175 and z 240, turned by 289 degrees.
            _figures.Add(new($"figure{i}", new((i % 10 - 4.5f) * 70, 0, i / 10 * 80), i * 37 % 360, material));
        }
        Show(30);
        Tell("30 figures and the ground, whole frame", Time(Frame), "ms", "11 to 12");
        Show(100);
        Tell("100 figures and the ground, whole frame", Time(Frame), "ms", "24 to 28");
        SceneLook.ShadowFocus = _figures[5].Node;
        Tell("the same with shadows", Time(Frame), "ms");
        SceneLook.ShadowFocus = null;
        Tell("posing 100 figures", Time(Pose), "ms");
        // Keeps the first three indices, which are one triangle. Body is the mesh of all figures,
        // so one change serves the hundred.
        Figure.Body.Parts = [Figure.Body.Parts[0][..3]];
        Figure.Body.Changed();
        Scene.DestroyNow(Scene.Find("ground"));
        // Calls the host directly and not Frame, so neither the posing nor the wait for the card
        // is in the figure.
        Tell("submission for 100 figures of one triangle, sky, clears and all", Time(static () => Host.Frame(1 / 60.0)), "ms",
            "0.06 to 0.14", "it clears and draws the sky too");
        // The cut mesh must not live on: with it gone, Body builds a full one for the next caller.
        Scene.DestroyNow(Figure.Body);
        Scene.Clear();
        Host.Close();
    }

    /// <summary>
    /// 100 by 100 quads of 60 by 45 make the 20,000 triangles, from x -3000 to 3000 and z -400 to
    /// 4100. The colour runs through ten mixtures: i = 3 gives 21 % 10 / 10 = 0.1.
    /// </summary>
    internal static void Ground()
    {
        var facets = new Facets();
        for (int i = 0; i < 100 * 100; i++)
        {
            var at = new Vector3((i % 100 - 50) * 60, 0, i / 100 * 45 - 400);
            var colour = Colour.Mix(Colour.Hex("9AD466"), Colour.Hex("6FC274"), i * 7 % 10 / 10f);
            facets.Quad(at, at + new Vector3(0, 0, 45), at + new Vector3(60, 0, 45), at + new Vector3(60, 0, 0), colour);
        }
        facets.ToNode("ground").Layer = 10;
    }

    private void Show(int count)
    {
        _shown = count;
        for (int i = 0; i < _figures.Count; i++)
        {
            _figures[i].Node.Active = i < count;
        }
    }

    private void Pose()
    {
        _phase += 0.02f;
        for (int i = 0; i < _shown; i++)
        {
            // The offset of 0.13 turns puts neighbours at different points of their step.
            _figures[i].Walk(_phase + i * 0.13f);
        }
    }

    /// <summary>Until the last pixel is there.</summary>
    private void Frame()
    {
        Pose();
        Host.Frame(1 / 60.0);
        Gpu.Gl!.Finish();
    }
}
