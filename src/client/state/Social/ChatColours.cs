namespace yxMobile;

/// <summary>The colours of the lines in the chat, by who hears them. As 0xAARRGGBB.</summary>
public readonly record struct ChatColours()
{
    public int Public { get; init; } = -1;
    public int Near { get; init; } = -1;
    public int Party { get; init; } = Graphics.getColorOfColor(Tones.Chat.Party);
    public int Tell { get; init; } = -1;
    public int Guild { get; init; } = -1;
    public int Channel { get; init; } = -1;
}
