/*
 * Sends pictures through PngFile and Texture and compares what comes back, either by reading
 * pixels or by drawing a square with SmallCamera and looking at the result. The drawing fixture is
 * made once for the class, while the scene is emptied after each test.
 */
using System.Buffers.Binary;
using Engine;
using Xunit;

namespace EngineTests;

public sealed class PictureTests : IClassFixture<DrawingFixture>, IDisposable
{
    public void Dispose() => Scene.Clear();

    [Fact]
    public void A_png_file_comes_back_as_it_was_written_and_a_broken_one_not_at_all()
    {
        const int Width = 37, Height = 5; // no multiple of what the processor adds at once
        byte[] pixels = new byte[Width * Height * 4];
        // The fixed seed gives the same noise in each run.
        new Random(1).NextBytes(pixels);
        byte[] file = PngFile.ToBytes(Width, Height, pixels);
        Texture picture = Texture.Decode(file, readable: true)!;
        for (int i = 0; i < Width * Height; i++)
        {
            Colour expected = Colour.FromBytes(pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]);
            // The bytes for a PNG start with the top row, but GetPixel counts from the bottom:
            // byte 0 belongs to (0, 4).
            Assert.Equal(expected, picture.GetPixel(i % Width, Height - 1 - i / Width));
        }
        // Without its last 40 bytes the file is incomplete, and Decode answers with null instead
        // of half a picture.
        Assert.Null(Texture.Decode(file[..^40]));
    }

    [Theory, InlineData(0), InlineData(40)]
    public void A_picture_from_outside_comes_later_and_a_damaged_one_shows_the_stand_in(int cut)
    {
        byte[] pixels = new byte[64 * 64 * 4];
        pixels.AsSpan().Fill(255);
        byte[] file = PngFile.ToBytes(64, 64, pixels);
        // The cut takes bytes only from the end, so the size at the front can be read and is known
        // at once in both cases.
        Texture picture = Texture.DecodeLater(file[..^cut])!;
        Assert.Equal((64, 64), (picture.Width, picture.Height));
        var camera = new SmallCamera();
        SmallCamera.Square(new(0, 0, 10), 10, Colour.White).Own[0]!.MainTexture = picture;
        bool comes = SpinWait.SpinUntil(() =>
        {
            FrameLoop.Run(0.01);
            camera.Draw();
            Colour shown = camera.At(0, 0);
            return cut == 0 ? shown.G > 0.9f : shown is { R: > 0.1f, G: < 0.5f };
        }, TimeSpan.FromSeconds(20));
        Assert.True(comes);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), 600_000);
        Assert.Null(Texture.DecodeLater(file));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void From_afar_a_picture_shows_the_mean_of_its_pixels_whoever_made_the_smaller_ones(bool prepared)
    {
        const int Side = 256;
        byte[] pixels = new byte[Side * Side * 4];
        for (int i = 0; i < Side * Side; i++)
        {
            // Columns alternate between red and black, and the upper half has blue added. A
            // texture's rows start at the bottom, so the later half of the bytes is the upper one.
            bool isRed = i % 2 == 0, isUpper = i >= Side * Side / 2;
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) = ((byte)(isRed ? 255 : 0), 0, (byte)(isUpper ? 200 : 0), 255);
        }
        var texture = new Texture(Side, Side, pixels) { Filter = TextureFilter.Trilinear };
        if (prepared)
        {
            texture.Prepare();
        }
        var camera = new SmallCamera();
        SmallCamera.Square(new(0, 0, 10), 10, Colour.White).Own[0]!.MainTexture = texture;
        camera.Draw();
        // Half of 255 and half of 0 make 0.5. A camera that merely picked single pixels would show
        // full red or black.
        Same(new(0.5f, 0, 0), camera.At(0, -0.25f));
        Same(new(0.5f, 0, 200 / 255f), camera.At(0, 0.25f));

        static void Same(Colour expected, Colour actual) =>
            Assert.True(Math.Abs(expected.R - actual.R) + Math.Abs(expected.G - actual.G) + Math.Abs(expected.B - actual.B) < 0.03f, $"{actual}");
    }
}
