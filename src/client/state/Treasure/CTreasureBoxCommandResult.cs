namespace yxMobile;

/// <summary>How the server took a command to a treasure box.</summary>
public sealed record CTreasureBoxCommandResult(int cmd, int seqNo, string treasureId, int result, string message);
