/*
 * Holds a picture as one array of premultiplied colours, row after row, and changes it in place.
 * Fill asks Mask how much of each pixel a shape covers and lays the brush over it in that share,
 * while Draw does the same with the pixels of another canvas. Multiply and Blur rework the pixels
 * already there, and ToPng divides the alpha out again at the end.
 */
namespace ContentBuilder.Vectors;

/// <summary>A picture in the making; alpha is multiplied into its colours. Top row first.</summary>
public sealed class Canvas(int width, int height)
{
    public int Width => width;
    public int Height => height;
    public Vector4[] Pixels { get; private set; } = new Vector4[width * height];

    public void Fill(Outline shape, Brush paint, bool evenOdd = false, float opacity = 1)
    {
        Mask mask = Mask.Fill(shape, evenOdd, width, height);
        for (int y = 0; y < mask.Height; y++)
        {
            for (int x = 0; x < mask.Width; x++)
            {
                // The mask is cut to the canvas, so its pixels need no bounds test here, only the
                // shift by Left and Top.
                float cover = mask.Cover[y * mask.Width + x] * opacity;
                if (cover > 0)
                {
                    ref Vector4 to = ref Pixels[(y + mask.Top) * width + x + mask.Left];
                    // The cap is needed because the rounded parts of a cover may add up to
                    // slightly more than 1, and 1 - over.W would then fall below zero for an
                    // opaque brush.
                    Vector4 over = paint.At(x + mask.Left, y + mask.Top) * MathF.Min(cover, 1);
                    to = over + to * (1 - over.W);
                }
            }
        }
    }

    /// <summary>Lays another picture over this one.</summary>
    public void Draw(Canvas other, int left = 0, int top = 0, float opacity = 1, Mask? clip = null)
    {
        // The bounds keep both pictures in range: with top = -3 the first three rows of the other
        // one are skipped.
        for (int y = Math.Max(0, -top); y < Math.Min(other.Height, height - top); y++)
        {
            for (int x = Math.Max(0, -left); x < Math.Min(other.Width, width - left); x++)
            {
                Vector4 over = other.Pixels[y * other.Width + x] * opacity * (clip?[x + left, y + top] ?? 1);
                ref Vector4 to = ref Pixels[(y + top) * width + x + left];
                to = over + to * (1 - over.W);
            }
        }
    }

    /// <summary>Gives white art a colour; its alpha stays.</summary>
    public void Multiply(Colour colour)
    {
        for (int i = 0; i < Pixels.Length; i++)
        {
            Pixels[i] *= new Vector4(colour.R, colour.G, colour.B, 1);
        }
    }

    /// <param name="deviation">In pixels.</param>
    public void Blur(float deviation)
    {
        // Beyond three deviations the weights are close to nothing. A deviation of 1 gives a reach
        // of 3 and so 7 weights.
        int reach = (int)MathF.Ceiling(deviation * 3);
        float[] weights = [.. Enumerable.Range(-reach, 2 * reach + 1).Select(i => MathF.Exp(-i * i / (2 * deviation * deviation)))];
        float sum = weights.Sum();
        // A Gaussian blur splits into a pass along the rows and one along the columns, which costs
        // far less than a square of weights for each pixel.
        Pixels = Along(Along(Pixels, 1, width, width, height), width, height, 1, width);

        // step: from one pixel to the next along the blur; line: from one blurred line to the next
        Vector4[] Along(Vector4[] from, int step, int length, int line, int lines)
        {
            var to = new Vector4[from.Length];
            for (int l = 0; l < lines; l++)
            {
                for (int i = 0; i < length; i++)
                {
                    Vector4 mixed = default;
                    for (int k = Math.Max(-reach, -i); k <= Math.Min(reach, length - 1 - i); k++)
                    {
                        mixed += from[l * line + (i + k) * step] * weights[k + reach];
                    }
                    // Dividing by the full sum, also near an edge, treats what lies off the canvas
                    // as transparent.
                    to[l * line + i * step] = mixed / sum;
                }
            }
            return to;
        }
    }

    /// <summary>As picture files hold it: colours without their alpha.</summary>
    public byte[] ToPng()
    {
        byte[] rgba = new byte[width * height * 4];
        for (int i = 0; i < Pixels.Length; i++)
        {
            Vector4 p = Pixels[i];
            float alpha = MathF.Max(p.W, 1e-6f);
            for (int c = 0; c < 4; c++)
            {
                // Half-transparent red (0.5, 0, 0, 0.5) becomes 255, 0, 0, 128.
                rgba[i * 4 + c] = (byte)(Math.Clamp(c == 3 ? p.W : p[c] / alpha, 0, 1) * 255 + 0.5f);
            }
        }
        return PngFile.ToBytes(width, height, rgba);
    }
}
