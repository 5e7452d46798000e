namespace Server;

/// <summary>What an account's characters have paid in and out. Only the newest are kept.</summary>
public sealed class BankHistory
{
    private const int Most = 48;

    private readonly List<Movement> _all = [];

    /// <summary>The newest first.</summary>
    public IReadOnlyList<Movement> All => _all;

    public void Add(Movement movement)
    {
        _all.Insert(0, movement);
        if (_all.Count > Most)
        {
            _all.RemoveAt(Most);
        }
    }

    /// <param name="Time">Seconds since 1970.</param>
    /// <param name="Amount">Of the money that was not bought.</param>
    /// <param name="Balance">What was in the bank of it afterwards.</param>
    /// <param name="Paid">Of bought money.</param>
    /// <param name="PaidBalance">As <paramref name="Balance"/>, of bought money.</param>
    public sealed record Movement(bool IsIn, int Time, long Amount, long Balance, long Paid = 0, long PaidBalance = 0);
}
