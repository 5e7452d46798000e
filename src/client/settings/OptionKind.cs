namespace yxMobile;

/// <summary>The numbers stand in stored records.</summary>
public enum OptionKind : byte
{
    None = 0, Flag = 1, Number = 2, Text = 3, Bytes = 4
}
