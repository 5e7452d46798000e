/*
 * Registers handlers for notices, navigation, instructions and tutorial progress, which unpack the
 * body and pass it to the game or its menu. ReadNumbers serves the image guide, which takes a list
 * of numbers.
 */
namespace yxMobile;

/// <summary>What leads the player through the game, and notices of what has happened.</summary>
public sealed partial class RecvMessageMainGame
{
    private void ListenToGuidance(RecvMessage rm)
    {
        addProtocolFuncMap(rm, SV_NOTICE_EVENT_NOTIFY, static (game, body) =>
        {
            int id = body.readInt32();
            long param = body.readInt64();
            string extra = body.readString16S();
            // The extra text goes along twice, once taken apart by analyzeUri and once as it came.
            game.recvNoticeEventNotify(id, param, Utilzq3d.analyzeUri(extra), extra);
        });
        addProtocolFuncMap(rm, SV_FIRST_NOTICE_EVENT_NOTIFY, static (game, body) =>
        {
            int id = body.readInt32();
            // The text is optional here, unlike in the notice above, and an empty string takes its
            // place.
            string extra = body.leftSize() >= 1 ? body.readString16S() : "";
            game.recvFirstNoticeEventNotify(id, Utilzq3d.analyzeUri(extra), extra);
        });
        addProtocolFuncMap(rm, SV_NAVIGATION_ID_NOTIFY, static (_, body) => MenuNavi.setNavigation(body.readInt32()));
        Pass(rm, SV_INSTRUCTION_INFO_NOTIFY, static (game, bytes, length) => game.recvInstructionInfoFromByte(bytes, length));
        Pass(rm, SV_SUPPORT_DATA_NORTIFY, static (game, bytes, length) => game.recvSupportDataFromByte(bytes, length));
        // If the list comes back as null, the current status is passed in again, so the update
        // never gets null from the parser.
        addProtocolFuncMap(rm, SV_CHARACTER_TUTORIAL_STATUS_LIST_NOTIFY, static (game, body) =>
            game.updateCharacterTutoriStatus(TutorialStatusData.recvTutorialStatusListNotify(body) ?? game.getCharacterTutorialStatus()));
        addProtocolFuncMap(rm, SV_SINGLE_IMAGE_NAVI_DISPLAY_NOTIFY,
            static (game, body) => game.m_gameMenu.m_menuNavi.registerSingleImageNavi(ReadNumbers(body)));
    }

    private static int[] ReadNumbers(BinaryAdapter body)
    {
        // Each number takes four bytes, which is the size given to readCount; change both together
        // if the element changes. A count of 0 gives an empty array.
        int[] numbers = new int[body.readCount(least: 4)];
        for (int i = 0; i < numbers.Length; i++)
        {
            numbers[i] = body.readInt32();
        }
        return numbers;
    }
}
