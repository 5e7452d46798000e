namespace Server;

/// <summary>What a vendor takes, by the numbers that the client knows.</summary>
public enum ShopMoney
{
    Korb, Medals, AccountPoints, FreeKorb, PaidKorb, Kx
}
