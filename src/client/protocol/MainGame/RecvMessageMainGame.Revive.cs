/*
 * Handles the ways in which a fallen character gets up again. TakeRevivePrices stores what
 * reviving costs, TakeRevivePayment stores the balances and the outcome of a purchase, and
 * TakeRevival brings the character back and answers the server. Prices and outcome are left in
 * MainGame, the balances in the player's status.
 */
namespace yxMobile;

/// <summary>The fallen character gets up.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToRevive(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_PAY_REVIVE_DATA_NOTIFY, TakeRevivePrices);
        addProtocolFuncMap(rm, SV_BUY_REVIVE_COMMAND_RESULT, TakeRevivePayment);
        addProtocolFuncMap(rm, SV_REVIVE_NOTIFY, TakeRevival);
    }

    private static void TakeRevivePrices(GameDataSet game, BinaryAdapter body)
    {
        string message = body.readString8S();
        // The message is held back until the prices are read, so a cut list leaves the old message
        // and prices together.
        if (body.ReadList(body.readInt8(), ReadRevivePrice) is not { } prices)
        {
            return;
        }
        MainGame.resetRevivePointData();
        MainGame.m_revivePointMessage = message;
        foreach ((int level, long point, int hp, int mp) in prices)
        {
            MainGame.addRevivePointData(level, point, hp, mp);
        }
    }

    /// <summary>
    /// The tuple is filled from left to right: a byte, an 8-byte number and two more bytes, in the
    /// order of the message.
    /// </summary>
    private static (int Level, long Point, int Hp, int Mp) ReadRevivePrice(BinaryAdapter body) =>
        (Level: body.readInt8(), Point: body.readInt64(), Hp: body.readInt8(), Mp: body.readInt8());

    private static void TakeRevivePayment(GameDataSet game, BinaryAdapter body)
    {
        bool paid = body.readInt32() == 1;
        // Both balances are taken over whether or not the payment succeeded, and before the status
        // changes, so whoever sees the new status finds them up to date.
        game.m_myStatus.m_miniKorb = new(body.readInt64(), body.readInt64());
        game.m_myStatus.m_miniKxPoint = new(body.readInt64(), body.readInt64());
        MainGame.m_networkStatus =
            paid ? ModeGameMain.NETWORK_STATUS_FINSH : ModeGameMain.NETWORK_STATUS_ERROR;
    }

    /// <summary>The fallen character may get up.</summary>
    private void TakeRevival(GameDataSet game, BinaryAdapter body)
    {
        int number = body.leftSize() >= 1 ? body.readInt32() : 0;
        // The flag or any one of the four control modes counts as fallen. For a character that is
        // up, controls, people and sounds are left alone.
        if (game.m_deadProc || game.m_controlMode is GameDataSet.CTRLMODE_PLDEAD or GameDataSet.CTRLMODE_PL_REVIVE or GameDataSet.CTRLMODE_PLDEAD_POINT_WINDOW or GameDataSet.CTRLMODE_PLDEAD_CONFIRM)
        {
            game.revivePlayer();
            Npcs.cleanup();
            Walker.resetControl(true);
            Walker.enableCharacterMove = true;
            Sounds.PlaySE(PlaySE_ID.Revive);
        }
        // The answer goes out even when nobody was revived, with the number from the message, or 0
        // if it had none.
        Requests.clientReviveNotifyAnswer(number);
    }
}
