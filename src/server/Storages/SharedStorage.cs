namespace Server;

/// <summary>What the storekeepers look after.</summary>
public sealed class SharedStorage() : Storage(listType: 4, slots: 30)
{
    public override long FeeFor(ItemKind kind) => kind.StorageFee;

    public override StorageResult Refusal(ItemKind kind) =>
        kind.Flags.HasFlag(ItemFlags.NoStorage) ? StorageResult.TakesNoSuchItem : StorageResult.Done;
}
