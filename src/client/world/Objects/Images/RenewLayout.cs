using static Wire.DOR9Index;

namespace yxMobile;

/// <summary>
/// One version of the image of the world. All versions keep their fields in the same order, so each is told by how it differs from version
/// 9.
/// </summary>
internal sealed record RenewLayout(int Version)
{
    /// <summary>The place of a field that a version lacks; reading there gives 0 or the empty text.</summary>
    public const int Absent = int.MinValue;

    public static RenewLayout Newest { get; } = new(9);

    public Run[] OwnRuns { get; init; } = [new(0, DOR_MYCHARA_SIZE, 0)];
    public Run[] RecordRuns { get; init; } = [new(0, DORC_ONE_SIZE, 0)];

    // Sizes in bytes
    public int RecordSize { get; init; } = DORC_ONE_SIZE;
    public int AttachSize { get; init; } = DORA_ONE_SIZE;
    public int BuffSize { get; init; } = DORB_ONE_SIZE;

    /// <summary>The group of a record is one byte, not two.</summary>
    public bool ShortGroup { get; init; }

    /// <summary>Face, hair, hair colour and level are one byte each.</summary>
    public bool ShortLooks { get; init; }

    /// <summary>The own block tells face, hair, equipment and transformation.</summary>
    public bool HasOwnLooks { get; init; } = true;

    /// <summary>The fields from First to Last, named by their offsets in version 9, lie so many bytes earlier.</summary>
    public readonly record struct Run(int First, int Last, int Earlier);
}
