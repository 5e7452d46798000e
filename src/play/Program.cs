using Desktop;
using Engine;
using World;
using yxMobile;

// The servers start while the window opens.
Task<LocalWorld> world = Task.Run(static () => LocalWorld.Start());
int code = GameProgram.Run(args, () =>
{
    ORV_url.LocalServer = world.GetAwaiter().GetResult().Address;
    Device.FixedReachability = Reachability.LocalNetwork; // no cable is needed to reach this machine
});
await (await world).DisposeAsync();
return code;
