/*
 * Holds one said line with its number, time, place and colour, and decides who hears it. Time and
 * Place are fixed on creation, while Reaches looks at zones, party and guild when it is called.
 * Speech sends by that test, and SmallTalk uses it to choose who answers.
 */
using System.Numerics;

namespace Server;

/// <summary>A line that somebody has said.</summary>
/// <param name="Number">Rises with each line of the world.</param>
public sealed record SpokenLine(int Number, Being Speaker, Saying Said)
{
    public const int PlainBalloon = 1;

    /// <summary>How far near chat carries.</summary>
    public const int Range = 1000;

    /// <summary>Seconds since 1970.</summary>
    public int Time { get; } = (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>
    /// Near chat is measured from here, even if the speaker has moved since.
    /// </summary>
    public Vector3 Place { get; } = Speaker.Position;

    /// <summary>As that of <see cref="ColourOf"/>.</summary>
    public int Colour => Said.IsRefusal ? unchecked((int)0xFF7AD2FF) : ColourOf(Said.Kind);

    /// <returns>0xAABBGGRR.</returns>
    public static int ColourOf(ChatKind kind) => unchecked((int)(kind switch
    {
        ChatKind.Public => 0xFF94DCFF,
        ChatKind.Party => 0xFFFFD48F,
        ChatKind.Whisper => 0xFFD6B3FF,
        ChatKind.Guild => 0xFF9AE8A3,
        ChatKind.Channel => 0xFFFFA4C9,
        _ => 0xFFEAF8FF,
    }));

    /// <summary>
    /// A block outweighs the kind of chat. Near ignores height and includes its edge: a listener
    /// 600 away in X and 800 in Z is at exactly 1000 and hears it. A speaker without a guild
    /// reaches nobody in guild chat.
    /// </summary>
    public bool Reaches(Being listener) => !BlockedAccounts.Has(listener, Speaker) && Said.Kind switch
    {
        ChatKind.Near => listener.Zone == Speaker.Zone && ((listener.Position - Place) with { Y = 0 }).Length() <= Range,
        ChatKind.Public => listener.Zone == Speaker.Zone,
        ChatKind.Party => listener == Speaker || Party.AreTogether(listener, Speaker),
        ChatKind.Whisper => listener == Speaker || listener == Said.To,
        ChatKind.Guild => Guilds.Of(Speaker) is { } guild && Guilds.Of(listener) == guild,
        _ => true,
    };
}
