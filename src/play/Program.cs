using Desktop;
using Engine;
using Server;
using yxMobile;

// The servers start while the window opens.
Task<LocalWorld> world = Task.Run(static () => LocalWorld.Start());
int code = GameProgram.Run(args, () =>
{
    LocalWorld ready = world.GetAwaiter().GetResult();
    ready.TellsNews = true;
    ready.GuidesNewcomers = true;
    ready.HasOpening = true;
    ready.Noted += static text => Log.Warning("World: " + text);
    ORV_url.LocalServer = ready.Address;
    PurchaseStore.Service = new StandInStore();
    AdNetwork.Service = new StandInAdNetwork();
    Device.FixedReachability = Reachability.LocalNetwork; // no cable is needed to reach this machine
});
await (await world).DisposeAsync();
return code;
