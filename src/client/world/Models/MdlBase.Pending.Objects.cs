/*
 * Holds one counter that is static, so all models share it.
 */
namespace zq3d;

public partial class MdlBase
{
    public static int ms_currentLoadingRequestNum;
}
