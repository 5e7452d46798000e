namespace yxMobile;

/// <summary>The kinds of messages, for classes that inherit it to use their short names.</summary>
public class PROTOCOL_ID : Wire.ProtocolIds;
