/*
 * Takes the warp points of the zone and the answer to a warp. Both versions of the point data are
 * stored first and then followed by IgnoreGateHere, which looks for a point at the player's
 * position. TakeWarpResult cancels the warp with a text or sets the destination and ends it.
 */
namespace yxMobile;

/// <summary>Ways out of the zone.</summary>
public sealed partial class RecvMessageMainGame
{
    /// <summary>Refused without a word.</summary>
    private const int SilentRefusal = -12;

    private void ListenToWarps(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_AREAWARPDATA_NOTIFY, static (game, body) =>
        {
            game.recvAreaWarpData(body.getBuff(), body.leftSize());
            IgnoreGateHere(game);
        });
        addProtocolFuncMap(rm, SV_AREAWARPDATA_NOTIFY2, static (game, body) =>
        {
            game.recvAreaWarpData2(body);
            IgnoreGateHere(game);
        });
        addProtocolFuncMap(rm, SV_AREAWARP_RESULT, TakeWarpResult);
    }

    /// <summary>A character that arrives inside a way out does not leave at once.</summary>
    private static void IgnoreGateHere(GameDataSet game)
    {
        Vector3D pos = game.m_myPos;
        // The height goes last here. An index of 0 is a hit too; a negative one keeps the index
        // remembered before.
        int at = game.checkAreaWarpPoint((int)pos.getX(), (int)pos.getZ(), (int)pos.getY());
        game.setLastCheckAreaWarpIndex(at >= 0 ? at : game.m_lastCheckAreaWarpIndex);
    }

    private static void TakeWarpResult(GameDataSet game, BinaryAdapter body)
    {
        int result = body.readInt32();
        body.skipInt32();
        (int zone, string name) = body.leftSize() >= 1 ? (body.readInt32(), body.readString8S()) : (-1, "");
        int image = body.leftSize() >= 1 ? body.readInt32() : 0;
        game.setErrLogAreaWarp(zone, result);
        if (result < 0)
        {
            // The silent code is sorted out first, or it would get the text of the default case.
            game.cancelAreaWarp(result == SilentRefusal ? "" : result switch
            {
                -15 => Texts.MES_INDEX_SP_03710,
                -11 => Texts.MES_INDEX_SP_03708,
                -10 => Texts.MES_INDEX_SP_03707,
                -9 => Texts.MES_INDEX_SP_03706,
                _ => Texts.MES_INDEX_SP_03701,
            });
            return;
        }
        // An image of 0, sent or missing, falls back on the zone: zone 12 with image 0 gives 12,
        // with image 5 gives 5.
        game.TravelTo(new(zone, name, image == 0 ? zone : image));
        game.endAreaWarp();
    }
}
