/*
 * Registers handlers that read emote messages and pass their fields to the game, and that load
 * emote data and then refresh its display.
 */
namespace yxMobile;

/// <summary>Gestures, and the lines that go with them.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToEmotes(RecvMessage rm)
    {
        // Arguments are evaluated from left to right, so the reads inside the call follow the
        // order of the fields in the body; swapping them would misread it.
        addProtocolFuncMap(rm, SV_EMOTE_MESSAGE_NOTIFY,
            static (game, body) => game.recvEmoteMessageNotify(body.readInt32(), body.readString16S(), body.readString16S(), false));
        addProtocolFuncMap(rm, SV_EMOTE_TARGET_MESSAGE_NOTIFY,
            static (game, body) => game.recvEmoteTargetMessageNotify(body.readStringS(), body.readString16S(), body.readString16S()));
        addProtocolFuncMap(rm, SV_CHARACTER_EMOTE_DATA_NOTIFY, static (game, body) =>
        {
            // The display is refreshed only if Init returns true, so it must run first, and a
            // false result leaves the display as it was.
            if (game.m_characterEmoteDataSet.Init(body))
            {
                game.EmoteDataDisplayUpdate();
            }
        });
        addProtocolFuncMap(rm, SV_CHARACTER_EMOTE_DATA_NOTIFY2, static (game, body) =>
        {
            if (game.m_characterEmoteDataSet.Init_V2(body))
            {
                game.EmoteDataDisplayUpdate();
            }
        });
    }
}
