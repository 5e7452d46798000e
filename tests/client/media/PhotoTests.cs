/*
 * Checks the small decisions behind the photo mode: what a capture writes, which zoom step fits a
 * camera distance, how emotes are stepped through and when a rank in a server's answer is
 * believed. Apart from the capture these are plain calls. The capture test swaps the data folder
 * and the host for its own and puts them back afterwards.
 */
using Engine;
using ScreenShot;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class PhotoTests
{
    [Fact]
    public void A_capture_is_raw_opaque_pixels_and_never_claims_what_it_did_not_store()
    {
        Scenes.SharedState.MakeObjects();
        // The data folder and the host are static, so the old values are kept for the finally
        // block.
        string before = App.DataFolder, folder = Directory.CreateTempSubdirectory("photo").FullName;
        wrap.HostApp host = wrap.JavaNativeInterface.Host;
        try
        {
            App.DataFolder = Directory.CreateDirectory(Path.Combine(folder, "data")).FullName;
            wrap.JavaNativeInterface.Host = new Saver();
            Assert.True(ScreenCapture.Save([1, 2, 3, 0, 4, 5, 6, 7], 2, 1));
            // Two pixels of four bytes are saved. The fourth byte of each, 0 and 7, becomes 255
            // and the colours stay as they are.
            Assert.Equal([1, 2, 3, 255, 4, 5, 6, 255], File.ReadAllBytes(ScreenCapture.FilePath));
            File.Delete(ScreenCapture.FilePath);
            Directory.CreateDirectory(ScreenCapture.FilePath); // it cannot be written now
            // The host below still reports success, so this False can come only from the failed
            // write.
            Assert.False(ScreenCapture.Save(new byte[8], 2, 1));
        }
        finally
        {
            (App.DataFolder, wrap.JavaNativeInterface.Host) = (before, host);
            Directory.Delete(folder, recursive: true);
        }
    }

    [Theory]
    [InlineData(600, 0)]
    [InlineData(500, 1)]
    [InlineData(297.5f, 2)] // halfway: the farther one
    [InlineData(0, 4)]
    public void The_zoom_step_is_the_one_nearest_to_the_camera(float distance, int step) => Assert.Equal(step, CameraSwitch.NearestStep(distance));

    [Fact]
    public void Emotes_are_stepped_through_in_a_ring_with_none_between_the_last_and_the_first()
    {
        // With three emotes the ring is -1, 0, 1, 2, where -1 is none. With a count of 0 each step
        // ends at none.
        Assert.Equal([0, 1, 2, -1], [Next(-1, 1), Next(0, 1), Next(1, 1), Next(2, 1)]);
        Assert.Equal([2, -1, -1], [Next(-1, -1), Next(0, -1), ScreenShotControlSW.Step(-1, 1, count: 0)]);

        static int Next(int key, int by) => ScreenShotControlSW.Step(key, by, count: 3);
    }

    /// <summary>
    /// The rank arrives as text and counts only when result is 1 and the text is a number. Anything
    /// else, even no answer, gives null without throwing.
    /// </summary>
    [Theory]
    [InlineData("""{"result":1,"rank":"12"}""", 12)]
    [InlineData("""{"result":0,"rank":"12"}""", null)]
    [InlineData("""{"result":1,"rank":"first"}""", null)]
    [InlineData("""{"result":1}""", null)]
    [InlineData("[]", null)]
    [InlineData("<html>", null)]
    [InlineData(null, null)]
    public void A_rank_is_read_only_from_a_sound_answer(string? answer, int? rank) => Assert.Equal(rank, ResultWindowController.ReadRank(answer));

    private sealed class Saver : wrap.HostApp
    {
        public override bool? savePicture(string fileName, int width, int height) => true;
    }
}
