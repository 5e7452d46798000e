/*
 * Puts a red two-bone arm through a package held in memory, a template copy and a drawn frame,
 * then samples two points of the picture to tell how the arm lies. The first reading checks the
 * mirrored rest pose, the second the pose after the clip has played.
 */
using Engine;
using Xunit;

namespace EngineTests.Assets;

public sealed class ModelPictureTests : IClassFixture<DrawingFixture>, IDisposable
{
    private readonly SmallCamera _camera = new();

    public void Dispose()
    {
        Scene.Clear();
    }

    [Fact]
    public void A_model_is_seen_on_its_right_side_and_bends_with_its_clip()
    {
        AssetPackage package = AssetPackage.OpenNow(new PackageBytes()
            .Add("arm.glb", SampleModel.Arm())
            .Add("skin.mat", """{ "shader": "BackGround", "colours": { "_Color": "FF0000" } }""")
            .Add("arm.prefab", """{ "name": "arm", "from": "arm.glb", "components": [ { "type": "ClipPlayer", "clips": [ "arm.glb#bend" ], "wrap": "ClampForever", "alwaysRun": true } ] }""").ToBytes())!;
        Node arm = package.Load<Node>("arm")!.Copy();
        arm.Position = new(0, 0, 10);
        Assert.Equal("hand right, below", Seen());
        arm.Get<ClipPlayer>()!.Play("bend");
        // Twelve steps of 0.1 make 1.2, past the clip's last key at 1, so ClampForever has to hold
        // the final pose.
        for (int i = 0; i < 12; i++)
        {
            FrameLoop.Run(0.1);
        }
        Assert.Equal("hand down, left", Seen());

        string Seen()
        {
            _camera.Draw();
            return (Red(0.3f, -0.1f), Red(-0.1f, -0.3f)) switch
            {
                (true, false) => "hand right, below",
                (false, true) => "hand down, left",
                var other => other.ToString(),
            };
        }

        bool Red(float x, float y) => _camera.At(x, y).R > 0.5f;
    }
}
