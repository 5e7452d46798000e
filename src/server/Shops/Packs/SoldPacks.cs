using System.Collections.ObjectModel;

namespace Server;

/// <summary>The receipts that an account has shown. Each gives its points once, however often it comes.</summary>
public sealed class SoldPacks
{
    /// <summary>Clients show a receipt again until they have heard of its points, and have one for each pack at most.</summary>
    private const int Most = 100;

    private readonly Latest _taken = [];

    public void Take(string receipt, Pack pack, AccountPoints points)
    {
        bool isKnown = _taken.Remove(receipt);
        _taken.Add(receipt);
        if (isKnown)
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

    /// <summary>Those that were shown last, the latest at the end. Worlds of earlier versions hold all, and are cut as they are read.</summary>
    private sealed class Latest : Collection<string>
    {
        protected override void InsertItem(int index, string item)
        {
            base.InsertItem(index, item);
            if (Count > Most)
            {
                RemoveAt(0);
            }
        }
    }
}
