using Desktop;
using Engine;
using Server;
using yxMobile;

if (StartOptions.Read(args, out int refused) is null)
{
    return refused;
}
App.Name = GameProgram.Name; // the world's folder is named after it

// The servers start while the window opens. They get a first request then too: the runtime needs a while for that one, on both sides.
Task<KeptWorld> world = Task.Run(async () =>
{
    KeptWorld started = await KeptWorld.Start(App.DataFolder, static text => Log.Warning("World: " + text), args.Contains(StartOptions.NewWorld), prepare: static own =>
    {
        own.TellsNews = true;
        own.GuidesNewcomers = true;
        own.HasOpening = true;
        own.TemporaryFolder = App.IsDataTemporary ? App.DataFolder : null;
    }, isOwn: LocalConnections.IsOwn);
    started.Moved += static address => MainThread.Post(() => GameMain.FollowLocalServer(address));
    ORV_url.LocalServer = started.Address; // the game waits for this task before it reads it
    new tbx.WebRequest($"http://{started.Address}/initial_information?app_id=1000&app_version=1&locale=en").Send();
    return started;
});
int code = GameProgram.Run(args, () =>
{
    world.GetAwaiter().GetResult();
    PurchaseStore.Service = new StandInStore();
    AdNetwork.Service = new StandInAdNetwork();
    Device.FixedReachability = Reachability.LocalNetwork; // no cable is needed to reach this machine
});
await (await world).DisposeAsync();
return code;
