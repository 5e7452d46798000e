/*
 * Handles messages that do not depend on the game mode, such as notices, points and settings.
 * TakeNotice picks by id and either passes the values straight on or leaves the body to a helper,
 * which reads it and updates the game or its windows. The body is read forward only, so the order
 * of the reads is the order of the fields in the message. An id that is not known here gives
 * false.
 */
using System.Text;

namespace yxMobile;

/// <summary>Maintenance and other notices, points, and what else is told in every mode.</summary>
public sealed partial class RecvMessageAll
{
    private bool TakeNotice(GameDataSet game, int id, BinaryAdapter body)
    {
        switch (id)
        {
            case SV_MAINTENANCE_INFO_NOTIFY:
                TakeMaintenance(game, body);
                break;
            case SV_ACTIVITY_INFO_NOTIFY:
                TakeActivity(game, body);
                break;
            case SV_DEAD_DISP_MESSAGE_NOTIFY:
                TakeDeathTexts(game, body);
                break;
            case SV_DELIVERY_ITEM_NEWINFO_NOTIFY:
                // C# evaluates arguments from left to right, so the message holds kind, count and
                // date in this order.
                TakeDelivery(game, body.readInt32(), body.readInt32(), body.readString8S());
                break;
            case SV_CHALLENGEMAP_OPEN_NOTIFY:
                // Only a value other than 0 acts: it turns the option on and saves it. A 0 leaves
                // the option as it was.
                if (body.readInt8() != 0)
                {
                    Options.setChallengeMap(true);
                    Options.save(false);
                }
                break;
            case SV_MINIMAIL_NOTIFY:
                game.recvMiniMailFromByte(body.getBuff(), body.leftSize());
                break;
            case SV_GAME_RESULT_NOTIFY:
                game.recvGameResultData(body);
                break;
            case SV_ACCOUNT_POINT_NOTIFY:
                game.recvAccountPointFromByte(body);
                game.onRecvAccountPoint();
                break;
            case SV_ACCOUNT_POINT_REQUEST_NOTIFY:
                game.onRecvAccountPointRequest(body.readInt8());
                break;
            case SV_GACHA_POINT_NOTIFY:
                game.m_myStatus.SetGachaPoint(body.readInt32());
                // The window is refreshed after the status holds the new points.
                game.m_dressUpGachaWindow.updateGachaPoint();
                break;
            case SV_SUBSCRIBE_INFO_NOTIFY:
                game.recvSubscribeInfo(body);
                break;
            case SV_APP_FOOTER_DATA_NOTIFY:
                TakeFooter(body.readInt32(), body.readStringS());
                break;
            case SV_MOVIE_SEETING_NOTIFY:
                TakeFilms(game, body);
                break;
            default:
                return false; // others of them ask for nothing
        }
        return true;
    }

    private static void TakeMaintenance(GameDataSet game, BinaryAdapter body)
    {
        string message = body.readStringS().ReplaceLineEndings("");
        (int front, int shadow, int r, int g, int b) = (0, 0, 255, 0, 248);
        // The colours are optional, but come as six bytes if at all. Without them the chat line
        // uses 255, 0, 248 and the window gets 0 for both colours.
        if (body.leftSize() >= 1)
        {
            r = body.readUByte();
            g = body.readUByte();
            b = body.readUByte();
            // The chat line takes r, g and b apart, the window takes them packed, so both forms
            // are kept.
            front = Graphics.getColorOfRGB(r, g, b);
            shadow = Graphics.getColorOfRGB(body.readUByte(), body.readUByte(), body.readUByte());
        }
        if (message.Length > 0)
        {
            game.addSystemMessage(message, r, g, b, 255);
            game.m_GameInfoWindow.startMessageFirst(message, front, shadow, 0);
        }
    }

    private static void TakeActivity(GameDataSet game, BinaryAdapter body)
    {
        string message = body.readStringS();
        int front = Graphics.getColorOfColorABGR(body.readInt32());
        int shadow = Graphics.getColorOfColorABGR(body.readInt32());
        // Sent in hundredths: 250 gives 2.5.
        float seconds = body.readInt32() / 100f;
        int sound = body.readInt32();
        var alignment = (CGameInfoWindow.Alignment)body.readInt8();
        // An empty message shows nothing and plays no sound either, since the return comes before
        // both.
        if (message.Length == 0)
        {
            return;
        }
        game.m_GameInfoWindow.startMessage(message, front, shadow, alignment, seconds);
        if (sound != 0)
        {
            Sounds.PlaySE((PlaySE_ID)sound);
        }
    }

    /// <summary>What the player reads when the character falls.</summary>
    private static void TakeDeathTexts(GameDataSet game, BinaryAdapter body)
    {
        // The calls run from left to right and must keep the order of the message. button2 and
        // start are not passed on, but have to be read to reach the hints behind them.
        string? dead = Long(), seconds = Long(), revive = Long(), button1 = Short(), button2 = Short(), start = Long(), hint1 = Long(), hint2 = Long();
        // Both texts may be missing at the end of the message. The size is tested again before the
        // second, as the first may have used up the body.
        string? confirm = body.leftSize() >= 1 ? Long() : null, noRing = body.leftSize() >= 1 ? Long() : null;
        game.setPlayerDeadMessage(dead, seconds, revive, button1, hint1, hint2, noRing, confirm);

        // Turns an empty text into null, so an empty field and a missing one look the same to
        // setPlayerDeadMessage.
        string? Long() => body.readString16S() is { Length: > 0 } text ? text : null;

        string? Short() => body.readString8S() is { Length: > 0 } text ? text : null;
    }

    /// <param name="kind">0: so many things wait. 1: something came on that date.</param>
    private static void TakeDelivery(GameDataSet game, int kind, int count, string date)
    {
        // Kind 0 with count 3 is news, with count 0 it is not. Kind 1 is news only when its date
        // differs from the one kept.
        bool any = kind == 1 && date != game.getLastCheckDeliveryItemNewInfoDate() || kind == 0 && count > 0;
        // Kind 0 keeps its date even when nothing waits, so a later kind 1 with that same date is
        // not news.
        if (any || kind == 0)
        {
            game.setLastCheckDeliveryItemNewInfoDate(date);
        }
        game.setDeliveryItem(any);
        if (any)
        {
            game.clearExistPopupCheckDeliveryItem();
            game.clearConfirmDeliveryBoxFlag();
        }
    }

    private static void TakeFooter(int code, string data)
    {
        // Base64 decodes to fewer bytes than it has characters, so this length is enough.
        byte[] json = new byte[data.Length];
        // Text that is not Base64 makes the call answer false instead of throwing. The footer is
        // then left alone, as it is for a negative code, an empty result or no GameMain.
        if (code >= 0 && Convert.TryFromBase64String(data, json, out int length) && length > 0 && GameMain.HasInstance)
        {
            GameMain.getInstance().setAppFooterData(Encoding.UTF8.GetString(json, 0, length));
        }
    }

    private static void TakeFilms(GameDataSet game, BinaryAdapter body)
    {
        body.skipInt32();
        // A null list leaves the present settings in place; any other list, even an empty one,
        // replaces them all.
        if (body.ReadList(body.readInt32(), ReadFilm) is { } films)
        {
            game.clearAllMovieSetting();
            Array.ForEach(films, film => game.setMovieSetting(film.m_type, film));
        }
    }

    /// <summary>
    /// Named arguments are evaluated as written, so reordering these lines would change which bytes
    /// each field gets.
    /// </summary>
    private static GameDataSet.MovieSettingInfo ReadFilm(BinaryAdapter body) => new(
        m_type: (GameDataSet.MovieType)body.readInt16(),
        m_resourceId: body.readString8S(),
        m_playSec: body.readInt32());
}
