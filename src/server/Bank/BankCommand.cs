using static Wire.ProtocolIds;

namespace Server;

/// <summary>The player pays in or out, or wants to see what was moved.</summary>
public sealed class BankCommand : IGameRequest
{
    private const int KorbOfTheBank = 2;

    private enum Command
    {
        PayOut = 1, PayIn, History
    }

    private enum Result
    {
        Done = 1, TooLittle = -11, WrongAmount = -12
    }

    /// <summary>What an answer holds.</summary>
    private enum Holds
    {
        PaidIn = 2, PaidOut = 4, History = 6
    }

    public int Id => CL_BANK_COMMAND_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        Belongings mine = player.Here.Belongings;
        BankHistory history = player.Roster.State<BankHistory>();
        var command = (Command)fields.Number("command", (int)Command.PayOut, (int)Command.History);
        long amount = fields.Long("amount");
        fields.Number("banker");
        if (command == Command.History)
        {
            player.Send(SV_BANK_COMMAND_RESULT, to => Head(to, Result.Done, Holds.History, command).Block("history", block => block
                .Short("count", history.All.Count)
                .Each("movements", history.All, Write)));
            return;
        }

        bool isIn = command == Command.PayIn;
        long paid = isIn ? 0 : Math.Max(amount - mine.Points.Korb, 0), free = amount - paid; // what was bought leaves the bank last
        Result result = amount < 1 ? Result.WrongAmount
            : paid <= mine.Points.PaidKorb && mine.Exchange(isIn ? new() { FreeKorb = free } : new() { BankedKorb = free },
                isIn ? new() { BankedKorb = free } : new() { FreeKorb = free, PaidKorb = paid })
            ? Result.Done : Result.TooLittle;
        if (result == Result.Done)
        {
            mine.Points.PaidKorb -= paid;
            history.Add(new(isIn, (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds(), free, mine.Points.Korb, paid, mine.Points.PaidKorb));
        }

        player.Send(SV_BANK_COMMAND_RESULT, to => Head(to, result, isIn ? Holds.PaidIn : Holds.PaidOut, command).Block("money", block => block
            .Long("amount", amount)
            .Banked(mine.Points)
            .Purse(mine)));
    }

    private static MessageWriter Head(MessageWriter to, Result result, Holds holds, Command command) => to
        .Number("result", (int)result)
        .Number("holds", (int)holds)
        .Number("command", (int)command);

    private static void Write(MessageWriter to, BankHistory.Movement movement) => to.Block("movement", fields => fields
        .Byte("money", KorbOfTheBank)
        .Byte("kind", movement.IsIn ? (int)Command.PayIn : (int)Command.PayOut)
        .Number("time", movement.Time)
        .Long("free", movement.Amount)
        .Long("paid", movement.Paid)
        .Long("free afterwards", movement.Balance)
        .Long("paid afterwards", movement.PaidBalance));
}
