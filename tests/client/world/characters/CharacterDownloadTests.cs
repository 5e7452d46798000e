/*
 * Serves a corrupt body file, waits for the error and its silhouette, then restores the file and
 * reloads. The sword is attached while the body cannot load, so its being drawn at the end shows
 * that the request outlived the failure. DriveUntil advances and draws the character in each round
 * until its condition holds.
 */
using Engine;
using orv3DEngine;
using Xunit;

namespace ClientTests;

public sealed class CharacterDownloadTests : ModelBench
{
    [Fact]
    public void ADamagedBodyShowsAStandInAndAfterAReloadHasAllThatItWasGiven()
    {
        const int Sword = 2000;
        // The good bytes are kept because the entry is overwritten next and put back before the
        // reload.
        byte[] sound = Server.Files["MI500000"];
        Server.Files["MI500000"] = Bytes("GAMEPAK and then nonsense");
        ORVPlayerCharacter man = new() { m_async = true };
        man.setModel(ORVPlayerCharacter.MODEL_MAN, null, "test", null);
        man.setAttachItem(ORVPlayerCharacter.ATTACH_ID_HND_R, Sword, 0, 1, 0, 0, "test", null);
        DriveUntil(man.isError);
        Assert.Contains(Renderer.All, IsStandIn);

        Server.Files["MI500000"] = sound;
        man.reloadErrorModel();
        DriveUntil(() => man.m_attachs[ORVPlayerCharacter.ATTACH_ID_HND_R]?.m_obj?.isDrawn() == true);
        Assert.DoesNotContain(Renderer.All, IsStandIn);
        man.finalize();

        void DriveUntil(Func<bool> done) => RunUntil(() =>
        {
            man.proceed(1 / 30f, timeLimit: 10, wrap.JavaSystem.currentTimeMillisStatic(), loadModel: true);
            man.draw();
            return done();
        });
    }

    private static bool IsStandIn(Renderer renderer) => renderer.Name.StartsWith("Silhouette", StringComparison.Ordinal);
}
