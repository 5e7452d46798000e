/*
 * Asks for a guidance image, and sends lists of support commands.
 */
namespace yxMobile;

/// <summary>What leads the player through the game.</summary>
public sealed partial class SendMessage
{
    public void clientSingleImageNaviRequest(int naviId) => Begin(CL_SINGLE_IMAGE_NAVI_DISPLAY_REQUEST).Int32(naviId).Send();

    [Spare]
    public void clientSupportCommandRequest(int num, int[] commands, long[] params1)
    {
        // num sets both the count and the loop, so both arrays need at least num elements; further
        // ones are left out.
        GameRequest request = Begin(CL_SUPPORT_COMMAND_REQUEST).Int32(num);
        for (int i = 0; i < num; i++)
        {
            request.Int32(commands[i]).Int64(params1[i]);
        }
        request.Send();
    }
}
