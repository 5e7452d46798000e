namespace Engine;

/// <summary>Turns a spectrum of half a block's length into the block's samples: the inverse of the modified discrete cosine transform.</summary>
internal sealed class InverseTransform
{
    private readonly int _half, _quarter;

    /// <summary>Turns by an eighth of a step more than whole ones, before and after the Fourier transform.</summary>
    private readonly Complex32[] _turns;

    /// <summary>Half a circle in as many steps as there are pairs.</summary>
    private readonly Complex32[] _roots;

    private readonly Complex32[] _work;
    private readonly float[] _cosines;

    /// <param name="block">A power of two.</param>
    public InverseTransform(int block)
    {
        (_half, _quarter) = (block / 2, block / 4);
        _turns = [.. Enumerable.Range(0, _quarter).Select(i => Complex32.At(-Math.PI * (i + 0.125) / _half))];
        _roots = [.. Enumerable.Range(0, _quarter / 2).Select(i => Complex32.At(-2 * Math.PI * i / _quarter))];
        _work = new Complex32[_quarter];
        _cosines = new float[_half];
    }

    /// <param name="block">Twice as long as the spectrum.</param>
    public void Run(ReadOnlySpan<float> spectrum, Span<float> block)
    {
        int shift = 32 - BitOperations.Log2((uint)_quarter);
        for (int i = 0; i < _quarter; i++)
        {
            _work[Codebook.Reverse((uint)i) >> shift] = new Complex32(spectrum[2 * i], spectrum[_half - 1 - 2 * i]) * _turns[i];
        }
        TransformWork();
        for (int i = 0; i < _quarter; i++)
        {
            Complex32 turned = _work[i] * _turns[i];
            (_cosines[2 * i], _cosines[_half - 1 - 2 * i]) = (turned.Real, -turned.Imaginary);
        }
        // The block is these cosines and their mirror images.
        for (int i = 0; i < _quarter; i++)
        {
            block[i] = _cosines[_quarter + i];
            block[_half - 1 - i] = -_cosines[_quarter + i];
            block[_half + i] = -_cosines[_quarter - 1 - i];
            block[2 * _half - 1 - i] = -_cosines[_quarter - 1 - i];
        }
    }

    /// <summary>A Fourier transform of what lies there in the order of reversed bits.</summary>
    private void TransformWork()
    {
        for (int size = 1; size < _quarter; size *= 2)
        {
            int step = _quarter / 2 / size;
            for (int begin = 0; begin < _quarter; begin += 2 * size)
            {
                for (int i = 0; i < size; i++)
                {
                    Complex32 first = _work[begin + i], second = _work[begin + size + i] * _roots[i * step];
                    (_work[begin + i], _work[begin + size + i]) = (first + second, first - second);
                }
            }
        }
    }

    private readonly record struct Complex32(float Real, float Imaginary)
    {
        public static Complex32 At(double angle) => new((float)Math.Cos(angle), (float)Math.Sin(angle));

        public static Complex32 operator +(Complex32 a, Complex32 b) => new(a.Real + b.Real, a.Imaginary + b.Imaginary);

        public static Complex32 operator -(Complex32 a, Complex32 b) => new(a.Real - b.Real, a.Imaginary - b.Imaginary);

        public static Complex32 operator *(Complex32 a, Complex32 b) =>
            new(a.Real * b.Real - a.Imaginary * b.Imaginary, a.Real * b.Imaginary + a.Imaginary * b.Real);
    }
}
