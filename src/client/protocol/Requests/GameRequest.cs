using System.Runtime.InteropServices;

namespace yxMobile;

/// <summary>A message while it is written. When the connection takes none, all of this does nothing.</summary>
/// <param name="to">Null when the connection refused the message.</param>
internal readonly struct GameRequest(IRMQ? to)
{
    /// <summary>Parts of a unit of height that have a field of their own.</summary>
    private const int POS_FRACTION_RATE = 10000;

    /// <summary>The connection takes the message.</summary>
    public bool Open => to is not null;

    /// <summary>The low 8 bits.</summary>
    public GameRequest Byte(int v)
    {
        to?.writeInt8(v);
        return this;
    }

    public GameRequest Byte(bool v) => Byte(v ? 1 : 0);

    /// <summary>The low 16 bits.</summary>
    public GameRequest Int16(int v)
    {
        to?.writeInt16(v);
        return this;
    }

    public GameRequest Int32(int v)
    {
        to?.writeInt32(v);
        return this;
    }

    /// <summary>Yes or no in 32 bits.</summary>
    public GameRequest Int32(bool v) => Int32(v ? 1 : 0);

    /// <summary>A time; the low 32 bits.</summary>
    public GameRequest Time(long v) => Int32(unchecked((int)v));

    public GameRequest Int64(long v)
    {
        to?.writeInt64(v);
        return this;
    }

    public GameRequest Int32s(ReadOnlySpan<int> values)
    {
        foreach (int v in values)
        {
            Int32(v);
        }
        return this;
    }

    public GameRequest Int64s(ReadOnlySpan<long> values)
    {
        foreach (long v in values)
        {
            Int64(v);
        }
        return this;
    }

    /// <summary>UTF-8 behind a count of 32 bits.</summary>
    public GameRequest Text(string? v)
    {
        to?.writeString32(v ?? "");
        return this;
    }

    /// <summary>The same in UTF-16, low byte first.</summary>
    public GameRequest WideText(string v)
    {
        byte[] bytes = MemoryMarshal.AsBytes(v.AsSpan()).ToArray();
        to?.writeInt32(bytes.Length);
        to?.writeData(bytes, bytes.Length);
        return this;
    }

    /// <summary>A length or one coordinate, in whole units.</summary>
    public GameRequest Length(float v) => Int32((int)ModelScaleUtil.ToServerScale(v));

    public GameRequest Place(Vector3D v) => Length(v.getX()).Length(v.getY()).Length(v.getZ());

    /// <summary>What <see cref="Length"/> leaves out of a height.</summary>
    public GameRequest Fraction(float height)
    {
        float y = ModelScaleUtil.ToServerScale(height);
        return Int32((int)((y - MathF.Truncate(y)) * POS_FRACTION_RATE));
    }

    /// <summary>Heights in thousandths.</summary>
    public GameRequest Ground(GroundReport ground) =>
        Byte(ground.OnGround).Byte(ground.Found).Int32((int)(ground.Height * 1000)).Int32((int)(ground.Mesh * 1000));

    /// <returns>False when the connection took nothing.</returns>
    public bool Send()
    {
        to?.writeEnd();
        return to is not null;
    }

    /// <returns>True when the whole message is on its way.</returns>
    public bool SendSurely() => to?.writeEnd() ?? false;
}
