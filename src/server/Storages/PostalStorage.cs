namespace Server;

/// <summary>What lies at the post office. Only things that may leave this world can be sent there.</summary>
public sealed class PostalStorage() : Storage(listType: 7, slots: 20)
{
    /// <summary>What the post allows, and what it asks for. Its fees may have to be paid with Korb that was bought.</summary>
    [Flags]
    public enum Rules
    {
        Fetch = 1, Send = 2, TakesBoughtKorb = 4, ChecksIdentity = 8
    }

    public Rules Allows { get; set; } = Rules.Fetch | Rules.Send;

    public override long FeeFor(ItemKind kind) => kind.PostalFee;

    public override Goods Price(long korb) => Allows.HasFlag(Rules.TakesBoughtKorb) ? new() { PaidKorb = korb } : base.Price(korb);

    public override StorageResult Refusal(ItemKind kind) =>
        kind.Flags.HasFlag(ItemFlags.Export) && Allows.HasFlag(Rules.Send) ? StorageResult.Done : StorageResult.TakesNoSuchItem;
}
