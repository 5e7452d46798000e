/*
 * Counts character ids from 1; 0 and below are not valid.
 */
namespace yxMobile;

public static class ORVMobileTypes
{
    public static bool IsValidCharacterId(int id) => id > 0;
}
