namespace Wire;

/// <param name="Size">Bytes in front of the reply.</param>
/// <param name="WholeSize">Of the frame with its checksum. The frame is there when so many bytes are.</param>
/// <param name="ReplySize">As the sender says. Check it before it is believed.</param>
public readonly record struct ServerFrameHead(int Size, long WholeSize, int ResponseCode, uint ReplySize);
