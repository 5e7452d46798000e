namespace Server;

/// <summary>What an ad pays, as clients number it. Those on the map pay nothing.</summary>
public enum AdPay
{
    OnMap = 1, Korb, Kx, Meal, HouseOnMap = 6
}
