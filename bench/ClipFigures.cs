/*
 * Measures how long a crowd of 100 skeletons takes for one frame, with 40 and with 80 bones. Every
 * skeleton first plays one clip, timed without and with its world matrices, and then fades between
 * two. The scene is cleared after each bone count, so that the 80-bone round does not also move
 * the first crowd.
 */
using EngineTests.Assets;

namespace Bench;

/// <summary>A crowd of skeletons, with one clip and with two that are blended.</summary>
public sealed class ClipFigures : Measurement
{
    private const int Crowd = 100;

    public override void Run()
    {
        foreach (int bones in (int[])[40, 80])
        {
            AssetPackage package = AssetPackage.OpenNow(new PackageBytes().Add("a.glb", SkeletonFile.Write(bones)).ToBytes())!;
            var players = new ClipPlayer[Crowd];
            var all = new List<Node>();
            for (int i = 0; i < Crowd; i++)
            {
                Node root = new("root"), bone = root;
                for (int b = 0; b < bones; b++)
                {
                    // Every eighth bone hangs on the root and the others on the bone before, which
                    // gives chains of eight: five for 40 bones, ten for 80.
                    bone = new Node($"bone{b}", b % 8 == 0 ? root : bone) { LocalPosition = Vector3.UnitY };
                    all.Add(bone);
                }
                players[i] = root.Add(new ClipPlayer { Clips = [package.Load<Clip>("walk")!, package.Load<Clip>("run")!], Wrap = WrapMode.Loop });
                players[i].Play("walk");
            }
            Tell($"{Crowd} x {bones} bones, one clip: poses", Time(static () => FrameLoop.Run(0.01)), "ms");
            Tell($"{Crowd} x {bones} bones, one clip: poses and matrices", Time(Step), "ms", bones == 80 ? "0.3 to 0.5" : null);
            // The fade is far longer than the measurement, so both clips keep taking part in the
            // pose.
            Array.ForEach(players, static p => p.CrossFade("run", 10000));
            Tell($"{Crowd} x {bones} bones, two clips: poses and matrices", Time(Step), "ms", bones == 40 ? "0.22" : null);
            Scene.Clear();

            void Step()
            {
                FrameLoop.Run(0.01);
                foreach (Node bone in all)
                {
                    // Reading the property is what asks for the matrix. The value itself is not
                    // needed.
                    _ = bone.LocalToWorld;
                }
            }
        }
    }
}
