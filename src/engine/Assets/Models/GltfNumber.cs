namespace Engine;

/// <summary>How a glTF file stores a number.</summary>
internal enum GltfNumber
{
    SByte = 5120,
    Byte = 5121,
    Short = 5122,
    UShort = 5123,
    UInt = 5125,
    Float = 5126,
}
