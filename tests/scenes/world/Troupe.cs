using orv3DEngine;
using Wire;
using wrap;
using zq3d;

namespace Scenes.World;

/// <summary>Characters that go through the model layer, driven in the order of the game's frame.</summary>
public sealed class Troupe : Behaviour
{
    public const int Sword = 2000, Staff = 2001, Shield = 2002, FirstHat = 2100;

    /// <summary>Milliseconds of a frame that loading may take.</summary>
    private const int LoadTime = 8;

    private const int Hairs = 23, HairColours = 24, Faces = 27, Clothes = 11, Hats = 5;

    public List<ORVPlayerCharacter> Members { get; } = [];

    public bool IsReady => Members.TrueForAll(static member => member.m_character?.isDrawn() == true && member.isModelCreatedAll());

    public static Troupe Open()
    {
        SharedState.MakeObjects();
        _ = new Node(LinkModel.RootName) { Tag = EngineUtil.Tag.categoryRoot };
        return new Node("troupe").Add<Troupe>();
    }

    /// <summary>The server answers that it does not know a model.</summary>
    public static void Refuse(int model)
    {
        byte[] answer = new ByteWriter().I32(model).I32(0).Written.ToArray();
        Resources.recvMessage(ProtocolIds.SV_MODELHASH_RESULT, new(answer, 0, answer.Length));
        Resources.proceed(0);
    }

    /// <param name="at">In the engine's space.</param>
    /// <param name="turn">Degrees.</param>
    public ORVPlayerCharacter Add(int model, Vector3 at, int turn = 0)
    {
        var member = new ORVPlayerCharacter();
        member.create();
        member.setAsync(true);
        member.setModel(model, null, "scene", null);
        Refuse(model); // unless it lies on the shelf
        member.setPos(new(-at.X, at.Y, at.Z));
        member.setRotate(turn);
        Members.Add(member);
        return member;
    }

    /// <summary>Somebody with hair, face, clothes, a weapon, and perhaps a shield and a hat.</summary>
    /// <param name="seed">Tells everything about the looks.</param>
    public ORVPlayerCharacter Person(int seed, Vector3 at, int turn = 0)
    {
        int body = ORVPlayerCharacter.MODEL_MAN + seed % 2, hair = seed * 3 % Hairs, clothes = 2 + seed * 7 % Clothes;
        ModelShelf.Stock(body);
        ORVPlayerCharacter person = Add(body, at, turn);
        ModelShelf.Stock(person.getHairModelId(0), person.getHairModelId(hair));
        person.setFace(seed * 5 % Faces);
        person.setHair(hair, seed * 11 % HairColours);
        person.setBaseTexture(clothes, clothes);
        Give(person, ORVPlayerCharacter.ATTACH_ID_HND_R, seed % 2 == 0 ? Sword : Staff);
        if (seed % 4 == 2)
        {
            Give(person, ORVPlayerCharacter.ATTACH_ID_ARM_L, Shield);
        }
        if (seed % 3 == 0)
        {
            Give(person, ORVPlayerCharacter.ATTACH_ID_HEAD, FirstHat + seed / 3 % Hats, clothes);
        }
        return person;
    }

    /// <param name="texture">Counted from 1.</param>
    public static void Give(ORVPlayerCharacter person, int slot, int model, int texture = 1)
    {
        ModelShelf.Stock(model);
        person.setAttachItem(slot, model, MdlBase.HEADFLAG_SHOW, texture, weaponType: 0, equipType: 0, "scene", null);
    }

    public void Dismiss()
    {
        Members.ForEach(static member => member.destroy(fromCreate: false));
        Members.Clear();
    }

    /// <summary>The model layer's share of one frame.</summary>
    public void Drive()
    {
        EngineLink.getCommon().preUpdateAll();
        long start = JavaSystem.currentTimeMillisStatic();
        foreach (ORVPlayerCharacter member in Members)
        {
            member.proceed(FrameTime.Delta, LoadTime, start, loadModel: true);
        }
        EngineLink.getCommon().updateAll();
        foreach (ORVPlayerCharacter member in Members)
        {
            member.draw();
        }
    }

    protected override void Frame() => Drive();
}
