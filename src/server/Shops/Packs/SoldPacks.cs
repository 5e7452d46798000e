namespace Server;

/// <summary>The receipts that an account has shown. Each gives its points once, however often it comes.</summary>
public sealed class SoldPacks
{
    /// <summary>Clients show a receipt again until they have heard of its points, and have one for each pack at most.</summary>
    private const int Most = 100;

    /// <summary>The latest at the end. Worlds of earlier versions hold all.</summary>
    private readonly List<string> _taken = [];

    public void Take(string receipt, Pack pack, AccountPoints points)
    {
        if (_taken.Contains(receipt))
        {
            return;
        }
        _taken.Add(receipt);
        _taken.RemoveRange(0, Math.Max(0, _taken.Count - Most));
        if (pack.IsKx)
        {
            points.Kx += pack.Points + pack.Free; // all of it counts as paid here
        }
        else
        {
            points.PaidKorb += pack.Points;
            points.Korb += pack.Free;
        }
    }
}
