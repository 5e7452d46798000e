/*
 * Hands the data of the photo mode on unread: frames and stamps go to the screenshot object,
 * gestures to the game data, and the receiver does the reading.
 */
namespace yxMobile;

/// <summary>Frames, stamps and gestures of the photo mode.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToPhotos(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_SCREENSHOT_FRAME_DATA_NOTIFY, static (game, body) => game.m_screenShot.recvScreenShotFrameDataNotify(body));
        addProtocolFuncMap(rm, SV_SCREENSHOT_STAMP_DATA_NOTIFY, static (game, body) => game.m_screenShot.recvScreenShotStampDataNotify(body));
        addProtocolFuncMap(rm, SV_SCREENSHOT_EMOTE_DATA_NOTIFY2, static (game, body) => game.recvScreenshotEmoteDataNotify_V2(body));
    }
}
