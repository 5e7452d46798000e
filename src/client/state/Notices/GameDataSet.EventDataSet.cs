namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>The event that runs for a limited time.</summary>
    public sealed class EventDataSet
    {
        public string Name = "";

        /// <summary>Local time.</summary>
        public DateTime EndTime;

        /// <summary>-1 when no warp leads there.</summary>
        public int AreaWarpID = -1;
        public bool IsCanEventWarp, IsAllowEventWarpZone;

        [Spare]
        public void Cleanup() => SetData("", default, -1, false, false);

        public void SetData(string name, DateTime endTime, int areaWarpID, bool isCanEventWarp, bool isAllowEventWarpZone)
        {
            Name = name;
            EndTime = endTime;
            AreaWarpID = areaWarpID;
            IsCanEventWarp = isCanEventWarp;
            IsAllowEventWarpZone = isAllowEventWarpZone;
        }
    }
}
