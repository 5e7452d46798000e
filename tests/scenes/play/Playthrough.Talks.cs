using Server;
using yxMobile;

namespace Scenes.Play;

/// <summary>Talking to the people of a zone.</summary>
public sealed partial class Playthrough
{
    /// <summary>Stands before somebody and begins the talk.</summary>
    /// <param name="press">Acts on the person; null presses Return.</param>
    public void Greet(string person, Action? press = null)
    {
        Villager villager = OnServer(me => me.Zone.All.OfType<Villager>().First(one => one.Key == person));
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(villager.Angle));
        JumpTo(villager.Position + new Vector3(sin, 0, cos) * 60, villager.Angle + 180);
        Until(() => Objects.getChara(Being.People, villager.Id)?.getTransform() is not null);
        Objects.setSelect(Being.People, villager.Id, userSelect: true);
        Run(0.7);
        (press ?? (() => Press(KeyCode.Return)))();
        Until(static () => Find<Dialog_NPCTalk>() is not null, seconds: 10);
        Run(3);
    }

    /// <summary>Turns the pages of the talk until a window of this kind shows.</summary>
    /// <param name="press">Turns a page; null presses Return.</param>
    public void ReadUntil<TDialog>(Action? press = null) where TDialog : class
    {
        Until(() =>
        {
            if (Find<Dialog_NPCTalk>() is not null)
            {
                (press ?? (() => Press(KeyCode.Return)))();
            }
            return Find<TDialog>() is not null;
        }, seconds: 10);
        Run(0.5);
    }
}
