/*
 * Checks that the colours a message may ask for stay legible once Tones.OfCode has adapted them to
 * the ground. Each code is tried on paper and on ink, and the contrast is worked out from the
 * relative luminance of both colours.
 */
using Engine;
using Kit;
using Xunit;

namespace ClientTests;

public sealed class TextCodeTests
{
    /// <summary>The contrast that small letters need.</summary>
    private const float Readable = 4.5f;

    [Theory]
    [InlineData("FF3838")]
    [InlineData("93DE1D")]
    [InlineData("96E31D")]
    [InlineData("FF8040")]
    [InlineData("FFD288")]
    [InlineData("808080")]
    [InlineData("C0C0C0")]
    [InlineData("FFFFFF")]
    public void WhatAMessageColoursCanBeReadOnPaperAndOnInk(string code)
    {
        // 21 is the greatest possible contrast, that of white and black: (1 + 0.05) / (0 + 0.05).
        Assert.InRange(Contrast(Tones.OfCode(Colour.Hex(code), Tones.OnPaper.Main), Tones.Paper), Readable, 21);
        Assert.InRange(Contrast(Tones.OfCode(Colour.Hex(code), Tones.OnInk.Main), Tones.InkLight), Readable, 21);
    }

    private static float Contrast(Colour a, Colour b)
    {
        (float first, float second) = (Luminance(a), Luminance(b));
        // The lighter colour goes on top, so the order of the arguments does not matter and the
        // result is at least 1.
        return (Math.Max(first, second) + 0.05f) / (Math.Min(first, second) + 0.05f);
    }

    private static float Luminance(Colour colour) => 0.2126f * Linear(colour.R) + 0.7152f * Linear(colour.G) + 0.0722f * Linear(colour.B);

    /// <summary>
    /// Undoes the sRGB curve for a channel from 0 to 1; near black the curve is a straight line.
    /// </summary>
    private static float Linear(float channel) => channel <= 0.04045f ? channel / 12.92f : MathF.Pow((channel + 0.055f) / 1.055f, 2.4f);
}
