using Desktop;
using Engine;
using Server;
using yxMobile;

// The servers start while the window opens. They get a first request then too: the runtime needs a while for that one, on both sides.
Task<LocalWorld> world = Task.Run(static async () =>
{
    LocalWorld started = await LocalWorld.Start();
    new tbx.WebRequest($"http://{started.Address}/initial_information?app_id=1000&app_version=1&locale=en").Send();
    return started;
});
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
