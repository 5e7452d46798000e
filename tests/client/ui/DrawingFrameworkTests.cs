/*
 * Checks calculations of the drawing layer with fixed numbers, plus objects that change step by
 * step, such as a fade and a progress bar. The tests share nothing and open no scene. Each calls
 * the code and compares exact results, so a change of rounding or limits shows at once.
 */
using drawLib;
using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Colours, text columns and the progress that is shown while something loads.</summary>
public sealed class DrawingFrameworkTests
{
    [Fact]
    public void Colours_are_packed_with_limited_opacity_and_converted_both_ways()
    {
        // Opacity 400 is held at 255, but red is only masked: 300 is 0x12C, of which 2C stays.
        Assert.Equal(unchecked((int)0xFF2C0000), Graphics.getColorOfRGB(300, 0, 0, 400));
        Assert.Equal(0, Graphics.getColorOfRGB(0, 0, 0, -5));
        Assert.Equal(unchecked((int)0xFFFF007F), Graphics.getColorOfColor(new(1.5f, -0.2f, 0.5f, 1)));
        Assert.Equal(new Colour(1, 0, 0.2f, 0), Graphics.getFloatColorOfColorABGR(0x003300FF));
        Assert.Equal(DrawNameColorUtility.getColor(0), DrawNameColorUtility.getColor(26));
        Assert.Equal((-1, -1), (Graphics.getColorOfRGBLinearToGammaSpace(255, 255, 255, 255), Graphics.getColorOfRGBGammaToLinearSpace(255, 255, 255, 255)));
    }

    [Fact]
    public void Clips_only_get_smaller_unless_they_have_no_size()
    {
        var g = new Graphics();
        g.setClip(10, 10, 100, 100);
        g.clipRect(500, 500, 10, 10);
        Assert.Equal((10, 10, 100, 100), (g.m_clipX, g.m_clipY, g.m_clipW, g.m_clipH));
        g.clipRect(0, 60, 50, 200);
        Assert.Equal((10, 60, 50, 50), (g.m_clipX, g.m_clipY, g.m_clipW, g.m_clipH));
        g.clipRect(1, 2, 0, 5);
        Assert.Equal((1, 2, 0, 5), (g.m_clipX, g.m_clipY, g.m_clipW, g.m_clipH));
    }

    /// <summary>
    /// At size 20 a small letter takes 10 and a capital 14, so of two lines the wider, ABC, gives
    /// 42.
    /// </summary>
    [Theory]
    [InlineData("AB", 28)]
    [InlineData("ab", 20)]
    [InlineData("あ", 20)]
    [InlineData("ab\nABC", 42)]
    public void Capitals_are_a_little_wider(string text, int width) => Assert.Equal(width, drawLib.Font.getBBoxWidth(text, 20));

    [Fact]
    public void Texts_are_cut_and_broken_by_columns()
    {
        // A cut text must stay narrower than the limit: one 20 wide letter does not fit 20, while
        // insertCR lets four of 10 fill 40.
        Assert.Equal("", drawLib.Font.getBBoxSubString("ああ", 20, 20));
        Assert.Equal("ああ", drawLib.Font.getBBoxSubString("ああああ", 60, 20));
        Assert.Equal("abcd\ne", drawLib.Font.insertCR("abcde", 40, 20));
        Assert.Equal("a\nb@c@pd", DrawUtility.ConvertFormattedText("a@nb@@c@pd\r\n"));
    }

    [Theory]
    [InlineData(UI_EffectFade.EF_TYPE_FADEIN, 15, 16)]
    [InlineData(UI_EffectFade.EF_TYPE_FADEOUT, 15, 16)]
    [InlineData(UI_EffectFade.EF_TYPE_FADEOUT, 0, 1)]
    [InlineData(UI_EffectFade.EF_TYPE_FADEIN, 300, 256)]
    [InlineData(UI_EffectFade.EF_TYPE_FADEOUT, 300, 256)]
    public void Every_fade_comes_to_its_end(int type, int frames, int drawn)
    {
        var fade = new UI_EffectFade();
        fade.Clear(type, frames);
        fade.Start();
        int count = 0;
        // The bound of 1000 ends the loop if a fade never does. A fade draws once more than its
        // frames, up to 256 draws.
        for (; fade.IsEffectRun() && count < 1000; count++)
        {
            fade.Draw();
        }
        fade.DestroyObj();
        Assert.Equal(drawn, count);
    }

    [Fact]
    public void Shown_progress_jumps_after_the_real_one()
    {
        var bar = new UI_ProgressBar(false);
        bar.cleanup();
        bar.setRealProgress(50);
        bar.setRealProgress(101);
        bar.procceed(10);
        Assert.Equal(4000, bar.getViewProgress());

        // Only the shown value is put back to 0; the real one stays, so one call brings it to
        // 4100.
        bar.setViewProgress(0);
        bar.procceed(90);
        Assert.Equal(4100, bar.getViewProgress());
        bar.setRealProgress(100);
        bar.setViewProgress(0);
        bar.procceed(100);
        Assert.Equal(8005, bar.getViewProgress());
    }
}
