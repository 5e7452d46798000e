using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player opens the bank.</summary>
public sealed class BankInfoRequest : IGameRequest
{
    private const int Done = 1;

    // What one unit of the outer world's money is worth here, and the fee for bringing it in, in ten-thousandths
    private const int KorbRate = 1000, KxRate = 100, Fee = 500, FeeParts = 10000;

    public int Id => CL_BANK_INFO_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        fields.Number("banker");
        Belongings mine = player.Here.Belongings;
        player.Send(SV_BANK_INFO_REQUEST_RESULT, static to => to.Number("result", Done));
        player.Send(SV_BANK_INFO_NOTIFY, to => to
            .Number("result", Done)
            .Purse(mine)
            .Kx(mine.Points)
            .Banked(mine.Points)
            .Long("kx rate", KxRate)
            .Long("kx that arrive", KxRate - KxRate * Fee / FeeParts)
            .Number("kx fee", Fee)
            .Long("korb rate", KorbRate)
            .Long("korb that arrive", KorbRate - KorbRate * Fee / FeeParts)
            .Long("korb that leave", KorbRate)
            .Number("korb fee", Fee)
            .Number("korb fee on leaving", 0));
    }
}
