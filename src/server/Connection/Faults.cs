using System.Collections.Concurrent;

namespace Server;

/// <summary>Makes the world misbehave, for tests. From any thread.</summary>
public sealed class Faults
{
    private readonly ConcurrentQueue<Damage> _damages = new();

    /// <summary>The world takes everything and says nothing, as a server whose line is cut.</summary>
    public bool Silent { get; set; }

    /// <summary>Why nobody may log in: one of the FS_LOGIN_REASON numbers, or 0.</summary>
    public int LoginRefusal { get; set; }

    /// <summary>Why the game server takes nobody in: one of the REASON numbers, or null.</summary>
    public int? GameServerRefusal { get; set; }

    /// <summary>The id of a file that is still listed but cannot be fetched, or null.</summary>
    public string? LostFile { get; set; }

    /// <summary>The id of a file that arrives as other bytes, or null.</summary>
    public string? DamagedFile { get; set; }

    /// <summary>The word with which the portal refuses everybody, or null.</summary>
    public string? MemberStatus { get; set; }

    /// <summary>Messages that still have to go out damaged.</summary>
    public int Damages => _damages.Count;

    internal event Action? Dropped;

    /// <summary>Cuts all connections at once.</summary>
    public void DropSockets() => Dropped?.Invoke();

    /// <summary>The next messages go out damaged.</summary>
    public void DamageNext(Damage damage, int messages = 1)
    {
        for (int i = 0; i < messages; i++)
        {
            _damages.Enqueue(damage);
        }
    }

    internal Damage? Next() => _damages.TryDequeue(out Damage damage) ? damage : null;

    internal static ReadOnlyMemory<byte> Spoil(byte[] frame, Damage? damage)
    {
        switch (damage)
        {
            case Damage.Checksum:
                frame[^1] ^= 1;
                break;
            case Damage.Noise:
                new Random(frame.Length).NextBytes(frame);
                break;
            case Damage.Half:
                return frame.AsMemory(0, frame.Length / 2);
        }
        return frame;
    }
}
