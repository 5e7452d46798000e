/*
 * Holds an event's name, end, warp area and two warp flags, which SetData replaces together so
 * that none of these keeps its previous value.
 */
namespace yxMobile;

/// <summary>The event that runs now.</summary>
public sealed partial class EventDataSet
{
    public string Name = "";

    /// <summary>Local time.</summary>
    public DateTime EndTime;
    public int AreaWarpID;
    public bool IsCanEventWarp, IsAllowEventWarpZone;

    public void SetData(string name, DateTime endTime, int areaWarpID, bool isCanEventWarp, bool isAllowEventWarpZone) =>
        (Name, EndTime, AreaWarpID, IsCanEventWarp, IsAllowEventWarpZone) = (name, endTime, areaWarpID, isCanEventWarp, isAllowEventWarpZone);
}
