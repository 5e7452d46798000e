namespace Widgets;

/// <summary>From laid out characters to glyphs at their real pixel size.</summary>
public partial class Label
{
    private const int RestFrames = 8;
    private const int FirstIdeograph = 0x2E80;

    /// <summary>Pixels of font size. A sign right before the camera shows these glyphs enlarged: real ones would fill the memory.</summary>
    private const float LargestGlyph = 200;

    private float _density; // pixels a unit that the glyphs are drawn for
    private int _glyphVersion, _restFrames;

    private protected override void BeforeDrawing()
    {
        LaidOut();
        if (_glyphVersion != GlyphPages.Version)
        {
            _glyphVersion = GlyphPages.Version;
            Changed();
        }
        FollowScale();
    }

    protected internal override void MakeQuads(Quads quads)
    {
        TextLayout layout = LaidOut();
        if (layout.Glyphs.Count == 0)
        {
            return;
        }
        quads.GridDensity = _density;
        if (Effect == TextEffect.Outline)
        {
            AddGlyphs(quads, layout, EffectDistance.X, Vector2.Zero, EffectColour);
        }
        else if (Effect == TextEffect.Shadow)
        {
            AddGlyphs(quads, layout, 0, EffectDistance, EffectColour);
        }
        AddGlyphs(quads, layout, 0, Vector2.Zero, null);
    }

    /// <summary>The interface's own scale, until the label has rested for a moment at another one: a growing window makes no new glyphs.</summary>
    private void FollowScale()
    {
        float own = UiRoot.PixelsPerUnit, shown = Math.Min(UnitOnScreen, Math.Max(LargestGlyph / _shownSize, own));
        bool isScaled = Math.Abs(shown - own) > 0.005f * own;
        _restFrames = Rests && isScaled ? _restFrames + 1 : 0;
        float wanted = _density == 0 || (Rests && !isScaled) ? own : _restFrames > RestFrames ? shown : _density;
        if (Math.Abs(wanted - _density) > 0.001f * wanted)
        {
            _density = wanted;
            base.Changed();
        }
    }

    /// <param name="stroke">The width of an outline in units; 0 for the plain glyphs.</param>
    /// <param name="shift">To the right and down, in units.</param>
    /// <param name="only">One colour for all; null for the text's colours.</param>
    private void AddGlyphs(Quads quads, TextLayout layout, float stroke, Vector2 shift, Colour? only)
    {
        float density = _density, pixel = 1 / density;
        Font font = ShownFont!;
        int growth = (int)MathF.Round(font.Strengthen * _shownSize * density * 16);
        int size = (int)MathF.Round(_shownSize * density * 4), strokeSize = (int)MathF.Round(stroke * density * 4);
        float top = TopOfText(layout.Lines.Count) - shift.Y, half = _shownSize * 0.5f, foot = font.Middle * _shownSize;
        Colour tint = Tint;
        for (int n = 0; n < layout.Lines.Count; n++)
        {
            TextLine line = layout.Lines[n];
            float middle = top - n * LineHeight - half;
            float start = MathF.Round((LeftOf(line.Width) + shift.X) * density), baseLine = MathF.Round((middle - foot) * density);
            for (int i = line.FirstGlyph; i < line.FirstGlyph + line.GlyphCount; i++)
            {
                TextGlyph glyph = layout.Glyphs[i];
                if (LineBreaker.IsSpace(glyph.Character))
                {
                    continue;
                }
                // Latin letters keep their rhythm by quarters of a pixel; kana and kanji look best on whole ones.
                float pen = start + glyph.X * density;
                int quarters = glyph.Character < FirstIdeograph ? (int)MathF.Round(pen * 4) : (int)MathF.Round(pen) * 4;
                GlyphSpot spot = GlyphPages.Get(new(glyph.Font, glyph.Index, size, strokeSize, quarters & 3, glyph.Font == font ? 0 : growth));
                if (spot.Page is null)
                {
                    continue;
                }
                var place = new RectF(((quarters >> 2) + spot.X) * pixel, (baseLine + spot.Y) * pixel, spot.Width * pixel, spot.Height * pixel);
                quads.Use(spot.Page, QuadLook.Glyph);
                Colour colour = only ?? (glyph.Colour is { } code ? CodeColours?.Invoke(code, Colour) ?? code : tint);
                if (only is null && Gradient is { } gradient)
                {
                    quads.Add(place, spot.Uv, Shade(gradient, colour, middle, place.Y), Shade(gradient, colour, middle, place.Top));
                }
                else
                {
                    quads.Add(place, spot.Uv, colour);
                }
            }
        }
    }

    /// <summary>The gradient runs over the letters, from the top of a capital to its foot, not over the room around them.</summary>
    private uint Shade((Colour Top, Colour Bottom) gradient, Colour colour, float middle, float y)
    {
        const float Foot = -0.45f, Head = 0.4f;
        return Quads.Pack(Colour.Mix(gradient.Bottom, gradient.Top, ((y - middle) / _shownSize - Foot) / (Head - Foot)) * colour);
    }
}
