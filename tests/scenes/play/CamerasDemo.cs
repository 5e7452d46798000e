using Server;
using yxMobile;

namespace Scenes.Play;

/// <summary>The cameras beside the usual one: in a battle, while a skill's target is chosen, in the first person, and around the fallen.</summary>
public sealed class CamerasDemo : PlayDemo
{
    /// <summary>Health that lasts however slow the machine is.</summary>
    private const int Endless = 50000;

    private Monster _boar = null!;
    private Vector3 _eyeBefore;

    /// <summary>Seen from the own character.</summary>
    private Vector3 Eye => Play.Game.m_myCamera.m_cameraPos.m_value - Play.Position;

    private bool HasMoved => Vector3.Distance(Eye, _eyeBefore) > 50;

    private bool ShowsBoth => IsOnScreen(Play.Position) && IsOnScreen(Play.Objects.getObject(_boar.Group, _boar.Id)!.m_nowPos.m_value);

    protected override void Steps()
    {
        Act("a battle begins", BeginBattle);
        Check("both are seen", () => ShowsBoth);
        Move("circles the boar", () =>
        {
            Play.Hold(1, KeyCode.D);
            Play.Run(1);
            for (int more = 0; more < 5 && !(HasMoved && ShowsBoth); more++) // the boar may have stepped up: then the way around it is short
            {
                Play.Hold(0.2, KeyCode.D);
                Play.Run(1);
            }
        });
        Check("the camera has gone along", () => HasMoved && ShowsBoth);
        Move("looks for whom to heal", () =>
        {
            Play.Press(KeyCode.Digit3);
            Play.Run(0.5);
            Play.Drag(Playthrough.At(660, 150), Playthrough.At(1000, 150)); // over the grass: a press on somebody would choose them
        });
        Check("the camera has turned", () => HasMoved && Play.Game.m_controlMode == GameDataSet.CTRLMODE_SUBTARGET_WINDOW);
        Move("escapes", () =>
        {
            Play.Press(KeyCode.Backspace);
            Play.Run(0.5);
            Play.Click(Scene.Find("Escape")!);
        });
        Check("the battle is over", () => !Play.Game.isBattleMode() && IsOnScreen(Play.Position));
        Move("first person", () => Play.Press(KeyCode.LeftShift, KeyCode.V));
        Check("the camera is in the head", () => Eye.Length() < 50);
        Move("falls", () =>
        {
            Play.Press(KeyCode.LeftShift, KeyCode.V);
            Play.OnServer(static me => new FallCommand().Run(me, ""));
            Play.Until(() => Play.Game.m_controlMode == GameDataSet.CTRLMODE_PLDEAD);
        });
        Move("looks around", () => Play.Sticks(0.7, left: default, right: Vector2.UnitX));
        Check("the camera has gone round the fallen", () => HasMoved && IsOnScreen(Play.Position));
    }

    private static bool IsOnScreen(Vector3 feet) =>
        Playthrough.OnScreen(feet + new Vector3(0, 20, 0)) is { X: > 0, Y: > 0 } at && at.X < Screen.Width && at.Y < Screen.Height;

    /// <summary>A step after which the camera has time to settle.</summary>
    private void Move(string name, Action act) => Act(name, () =>
    {
        _eyeBefore = Eye;
        act();
        Play.Run(1);
    });

    private void BeginBattle()
    {
        _boar = Play.Face("boar", distance: 100);
        Being bystander = new Bystander().At(new(_boar.Position + new Vector3(60, 0, 80), 0));
        Play.OnServer(me =>
        {
            me.Hp = me.MostHp = _boar.Hp = _boar.MostHp = Endless;
            me.Zone.Add(bystander);
        });
        Play.Until(() => Play.Objects.getChara(bystander.Group, bystander.Id) is not null);
        Play.Press(KeyCode.Return);
        Play.Until(() => Play.Game.isBattleMode());
        Play.Run(3);
    }

    /// <summary>Without another player in sight, a heal goes to the own character unasked.</summary>
    private sealed class Bystander() : Being(Players, 9001, "Ivy");
}
