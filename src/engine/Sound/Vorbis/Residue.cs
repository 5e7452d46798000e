namespace Engine;

/// <summary>The fine structure of the spectrum. Its parts belong to classes, and each class adds up rows of up to eight books.</summary>
internal sealed class Residue
{
    private const int Passes = 8, Scattered = 0, Woven = 2;

    /// <summary>Parts whose classes one code tells; usual files have up to eight. Each code costs as much time, however short its packet is.</summary>
    private const int MostTogether = 64;

    private readonly int _kind, _begin, _end, _partSize, _classes;
    private readonly Codebook _classBook;

    /// <summary>Of each class and pass; null adds nothing.</summary>
    private readonly Codebook?[] _books;

    /// <summary>Of each part in one channel after the other.</summary>
    private int[] _classOf = [];

    public Residue(PacketBits bits, Codebook[] books)
    {
        _kind = bits.Read(16);
        (_begin, _end, _partSize, _classes) = (bits.Read(24), bits.Read(24), bits.Read(24) + 1, bits.Read(6) + 1);
        _classBook = books[bits.Read(8)];
        int[] used = new int[_classes];
        for (int i = 0; i < _classes; i++)
        {
            used[i] = bits.Read(3);
            used[i] |= bits.ReadFlag() ? bits.Read(5) << 3 : 0;
        }
        _books = new Codebook?[_classes * Passes];
        for (int i = 0; i < _books.Length; i++)
        {
            _books[i] = (used[i / Passes] >> i % Passes & 1) != 0 ? books[bits.Read(8)] : null;
        }
        if (_kind > Woven || _classBook.Dimensions > MostTogether || _books.Any(static book => book is { HasValues: false }))
        {
            throw new InvalidDataException("The spectrum has a form that is not known.");
        }
    }

    /// <summary>Adds to the spectra until the packet is over.</summary>
    /// <param name="spectra">Of the same length.</param>
    /// <param name="isHeard">The others are not in the packet.</param>
    public void Read(PacketBits bits, ReadOnlySpan<float[]> spectra, ReadOnlySpan<bool> isHeard, int length)
    {
        if (!isHeard.Contains(true))
        {
            return;
        }
        int together = _kind == Woven ? spectra.Length : 1, lines = spectra.Length / together;
        int parts = Math.Max(Math.Min(_end, length * together) - _begin, 0) / _partSize, stride = parts + _classBook.Dimensions;
        if (_classOf.Length < lines * stride)
        {
            _classOf = new int[lines * stride];
        }
        for (int pass = 0; pass < Passes; pass++)
        {
            for (int part = 0; part < parts; part++)
            {
                for (int line = 0; pass == 0 && part % _classBook.Dimensions == 0 && line < lines; line++)
                {
                    if (together > 1 || isHeard[line])
                    {
                        ReadClasses(bits, _classOf.AsSpan(line * stride + part, _classBook.Dimensions));
                    }
                }
                for (int line = 0; line < lines; line++)
                {
                    if (together == 1 && !isHeard[line])
                    {
                        continue;
                    }
                    if (_books[_classOf[line * stride + part] * Passes + pass] is { } book)
                    {
                        AddPart(bits, book, spectra.Slice(line, together), _begin + part * _partSize);
                    }
                    if (bits.IsOver)
                    {
                        return;
                    }
                }
            }
        }
    }

    private void ReadClasses(PacketBits bits, Span<int> classes)
    {
        int all = _classBook.Read(bits);
        for (int i = classes.Length - 1; i >= 0; i--, all /= _classes)
        {
            classes[i] = all % _classes;
        }
    }

    /// <param name="spectra">One, or several whose values come in turn.</param>
    private void AddPart(PacketBits bits, Codebook book, ReadOnlySpan<float[]> spectra, int begin)
    {
        int rows = _partSize / book.Dimensions;
        for (int row = 0; row < rows && !bits.IsOver; row++)
        {
            ReadOnlySpan<float> values = book.ReadRow(bits);
            for (int i = 0; i < values.Length; i++)
            {
                int at = begin + (_kind == Scattered ? row + i * rows : row * values.Length + i);
                spectra[at % spectra.Length][at / spectra.Length] += values[i];
            }
        }
    }
}
