using Server;
using Wire;
using yxMobile;
using static Wire.ProtocolIds;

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

    /// <summary>The server's script as the client gets it. It begins in the next frame.</summary>
    public void Receive(TalkCommand[] script, int flags = 0)
    {
        var bytes = new ByteWriter();
        new MessageWriter(bytes, "en").Number("character", Game.m_myCharacterId).Number("person", 0).Byte("flags", flags)
            .List("commands", script, static (to, command) => command.Write(to)).Number("start", 0);
        byte[] body = bytes.Written.ToArray();
        Npcs.recvMessage(SV_NPC_ACTION_RESULT, body, body.Length);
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
