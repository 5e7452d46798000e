namespace Server;

/// <summary>The receipts that an account has shown. Each gives its points once, however often it comes.</summary>
public sealed class SoldPacks
{
    private readonly HashSet<string> _taken = [];

    public void Take(string receipt, Pack pack, AccountPoints points)
    {
        if (!_taken.Add(receipt))
        {
            return;
        }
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
