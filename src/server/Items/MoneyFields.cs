namespace Server;

/// <summary>Money in messages. Korb is given to the player or paid for; Kx is always paid for.</summary>
internal static class MoneyFields
{
    public static MessageWriter Purse(this MessageWriter to, Belongings of) => to
        .Long("free korb", of.Korb)
        .Long("paid korb", of.PaidKorb);

    public static MessageWriter Kx(this MessageWriter to, AccountPoints of) => to
        .Long("free kx", 0)
        .Long("paid kx", of.Kx);

    public static MessageWriter Banked(this MessageWriter to, AccountPoints of) => to
        .Long("free korb", of.Korb)
        .Long("paid korb", of.PaidKorb);
}
