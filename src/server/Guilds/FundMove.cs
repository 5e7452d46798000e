namespace Server;

/// <summary>Money that came into a fund or left it.</summary>
/// <param name="Time">Seconds since 1970.</param>
/// <param name="Kind">1 for a deposit, else the kind of <see cref="FundItem"/>.</param>
public sealed record FundMove(long Time, Words By, long Amount, int Kind)
{
    public const int Deposit = 1;
}
