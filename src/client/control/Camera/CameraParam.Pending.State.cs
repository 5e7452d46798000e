/*
 * Passes the call on to NotBuilt.Yet(), without the mode or time.
 */
namespace yxMobile;

public partial class CameraParam
{
    public void startAutoHideMe(int mode, float time) => NotBuilt.Yet();
}
