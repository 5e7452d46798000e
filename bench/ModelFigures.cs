using orv3DEngine;
using Scenes.World;

namespace Bench;

/// <summary>A hundred dressed characters through the model layer, beside the bare figures of <see cref="DrawingFigures"/>.</summary>
public sealed class ModelFigures : Measurement
{
    private const int Count = 100, Walk = 1;

    public override void Run()
    {
        Host.Open("Bench", hidden: true);
        Camera camera = new Node("camera") { Position = new(0, 250, -420), Euler = new(14, 0, 0) }.Add<Camera>();
        (camera.Clear, camera.Fov, camera.Near, camera.Far) = (ClearMode.Sky, 45, 10, 4500);
        DrawingFigures.Ground();

        var material = new Material(Shader.Find("CharacterAlpha")!, "body");
        Figure[] bare = [.. Enumerable.Range(0, Count).Select(i => new Figure($"figure{i}", Place(i), i * 37 % 360, material))];
        float phase = 0;
        double bareTime = Time(() =>
        {
            phase += 0.02f;
            for (int i = 0; i < bare.Length; i++)
            {
                bare[i].Walk(phase + i * 0.13f);
            }
            Frame();
        });
        Tell($"100 bare figures, {DrawStats.Triangles} triangles in {DrawStats.Calls} calls", bareTime, "ms");
        Array.ForEach(bare, static figure => Scene.DestroyNow(figure.Node));

        Troupe troupe = Dressed();
        double dressedTime = Time(Frame);
        Tell($"100 dressed characters, {DrawStats.Triangles} triangles in {DrawStats.Calls} calls", dressedTime, "ms");
        Tell("    against the bare ones", dressedTime / bareTime, "times", "at most 1.2");
        Allocated(); // something allocates once in the first seconds
        Tell("    allocated in a frame", Allocated(), "bytes", "0");
        Tell("    the model layer's own work in a frame", Time(troupe.Drive), "ms");
        camera.Enabled = false;
        Tell("    a frame in which no camera looks", Time(Frame), "ms");
        Tell("a character out of the cache appears", OutOfTheCache(troupe.Members[0]), "ms", "less than 1");

        troupe.Dismiss();
        ModelShelf.Clear();
        Scene.DestroyNow(Figure.Body);
        Scene.Clear();
        Host.Close();
    }

    private static Vector3 Place(int i) => new((i % 10 - 4.5f) * 70, 0, i / 10 * 80);

    private static Troupe Dressed()
    {
        Troupe troupe = Troupe.Open();
        for (int i = 0; i < Count; i++)
        {
            troupe.Person(i, Place(i), i * 37 % 360);
        }
        int frames = 0;
        for (; !troupe.IsReady; frames++)
        {
            Host.Frame(1 / 60.0);
        }
        Tell("frames until 100 characters are dressed", frames, "");
        foreach (ORVPlayerCharacter member in troupe.Members)
        {
            member.changeAction(Walk, repeat: true, force: true);
            Host.Frame(1 / 60.0); // out of step with each other
        }
        return troupe;
    }

    /// <summary>Parking it is in the figure too.</summary>
    private static double OutOfTheCache(ORVPlayerCharacter character)
    {
        ModelCache cache = new(1, 1800, useDelayDelete: true, isPoorMemory: false);
        return Time(() =>
        {
            cache.add(character, "look");
            ORVPlayerCharacter back = cache.get(character.m_modelNo, "look")!;
            back.setActiveEngine(true);
            back.setVisibleEngine(true);
            back.setModelAlpha(0);
            back.findLinkModel()!.setID(1, 1);
            back.proceed(1 / 60f, 0, 0, loadModel: true);
            back.draw();
        });
    }

    private static double Allocated()
    {
        const int Frames = 100;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            Frame();
        }
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames;
    }

    private static void Frame()
    {
        Host.Frame(1 / 60.0);
        Gpu.Gl!.Finish();
    }
}
