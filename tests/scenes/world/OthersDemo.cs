/*
 * Enters a local world with the real client and checks what it draws as others appear, fall,
 * vanish and crowd in. Changes go to the server's side through OnServer, and each Until then waits
 * for the client's side to show them. The steps share _me and the chosen beast, so they only work
 * in this order.
 */
using Scenes.Frontend;
using Server;
using yxMobile;

namespace Scenes.World;

/// <summary>The real client in the meadow, among the players, people and beasts of its own local world.</summary>
public sealed class OthersDemo : Demo
{
    private const int Crowd = 30;

    private OwnWorld? _own;
    private Character _me = null!;

    private static DrawObjectManager Objects => Services.Get<DrawObjectManager>(INSTANCEID.DRAWOBJECT_MANAGER);

    private Monster Beast => _me.Zone.All.OfType<Monster>().MinBy(_me.Distance)!;

    public override void Build()
    {
        _own = new();
        Until("among others", () => _me = _own.Enter(static () => RunFrame(1 / 30.0)), AllHaveCome);
        Step("a moment later", static () => { }, 1);

        Monster beast = null!;
        Until("a beast falls", () => OnServer(() =>
        {
            // Chosen once and kept, because the later steps ask about this same beast after it has
            // died.
            beast = Beast;
            _me.JumpTo(new(beast.Position - new Vector3(50, 0, 80), 0));
            beast.Hurt(_me, beast.Hp);
        }), () => Objects.getChara(beast.Group, beast.Id)?.getMotion() == 2);
        Until("and vanishes", () => OnServer(() => _me.Zone.Remove(beast)), static () => Scene.Find("ObjForParticle") is not null);
        Step("in a puff", static () => { }, 0.3);

        Until("a crowd", () => OnServer(() => CrowdCommand.Gather(_me.Zone, _me.Position, Crowd)), AllHaveCome);
        Step("has faded in", static () => { }, 1);
    }

    public override void Leave() => _own!.Leave();

    /// <summary>
    /// The player's own character is not counted, hence the minus one. The client creates only so
    /// many characters, so a crowd beyond that limit must not be waited for.
    /// </summary>
    private bool AllHaveCome() => Objects.getCharaListNum() >= Math.Min(_me.Zone.All.Count - 1, Objects.getRequestCharaCreateMax()) && Objects.m_needLoadModelNum == 0;

    private void OnServer(Action change)
    {
        // The world's gate is held so that the change does not mix with the server's own work on
        // the zone.
        lock (_own!.World.Gate)
        {
            change();
        }
    }
}
