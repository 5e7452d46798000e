/*
 * Makes a character for each marked node of the stage, dresses the humans and hangs the finished
 * bodies below their nodes. The loading steps call MakeActors once, then DressActors, if there is
 * an NPC_ node, and PlaceActors again and again until each returns true. All of them work on
 * m_objectList, which MoveActor also searches when the timeline moves somebody. DismissActors
 * destroys the characters and sets the counters back for the next cut-scene.
 */
namespace cutscene;

/// <summary>Characters of the game take the places that the package marks. The timeline moves the places.</summary>
public sealed partial class CutsceneManager
{
    /// <summary>
    /// Looked for anywhere in a node's name, case included, and in the order of MakeActors: a node
    /// with both MyCharacter and NPC_ in its name becomes the player's own character. Nodes with
    /// none of them stay empty.
    /// </summary>
    private const string Me = "MyCharacter", Human = "NPC_", Monster = "MD_", KeepsScale = "NPC";

    /// <summary>A new model's first step is so long that every fade is over, and may load for a second.</summary>
    private const float FirstStep = 65536;
    private const int FirstStepTimeLimit = 1000;

    private readonly List<CutsceneCharacter> m_objectList = [];

    /// <summary>The one that is dressed at present.</summary>
    private CutsceneCharacter? m_loadingCharacter;

    private int m_loadingIndex, m_loadingRetryCount;

    /// <returns>Whether somebody must be dressed.</returns>
    private bool MakeActors()
    {
        List<CSModelInfo> places = [];
        // Inactive nodes count too, so an actor is also ready for a place that is switched on only
        // later. Without a stage the list stays empty and nobody is made.
        m_sceneroot?.CollectBelow(places, inactiveToo: true);
        bool dresses = false;
        foreach (CSModelInfo place in places)
        {
            string name = place.Node.Name;
            if (name.Contains(Me, StringComparison.Ordinal))
            {
                AddActor(CutsceneCharacter.TYPE_HUMAN, Game.createMyCharacter2(), place);
            }
            else if (name.Contains(Human, StringComparison.Ordinal))
            {
                AddActor(CutsceneCharacter.TYPE_HUMAN, MakeHuman(place), place);
                // Only NPC_ nodes ask for the dressing step. Once it runs, the player's own
                // character goes through it too, being TYPE_HUMAN.
                dresses = true;
            }
            else if (name.Contains(Monster, StringComparison.Ordinal))
            {
                AddActor(CutsceneCharacter.TYPE_MONSTER, MakeMonster(place), place);
            }
        }
        return dresses;
    }

    private static ORVPlayerCharacter MakeHuman(CSModelInfo place)
    {
        ORVPlayerCharacter model = MakeModel();
        GameDataSet.createHumanModel(model, place.m_model, null, place.Node.Name, startAlpha: 1, goalAlpha: 1);
        model.setBaseTexture(1, 1);
        model.setFace(place.m_face);
        model.setHair(place.m_hair, place.m_color);
        return TakeFirstStep(model);
    }

    private static ORVPlayerCharacter MakeMonster(CSModelInfo place)
    {
        ORVPlayerCharacter model = MakeModel();
        model.setModel(place.m_model, null, place.Node.Name, place.m_ugcResourceName);
        model.setFace(place.m_face);
        return TakeFirstStep(model);
    }

    /// <summary>
    /// Loading must not hold up the frame, so the model comes back unfinished; DressActors and
    /// PlaceActors ask isModelCreatedAll later.
    /// </summary>
    private static ORVPlayerCharacter MakeModel()
    {
        var model = new ORVPlayerCharacter { ShowsStandIn = false };
        model.create();
        model.setAsync(true);
        model.setAsyncNoWait(true);
        return model;
    }

    private static ORVPlayerCharacter TakeFirstStep(ORVPlayerCharacter model)
    {
        model.setShowShadow(true);
        model.proceed(FirstStep, FirstStepTimeLimit, Now, loadModel: true);
        return model;
    }

    private void AddActor(int type, ORVPlayerCharacter model, CSModelInfo place)
    {
        StandAlone(model);
        m_objectList.Add(new(type, model, place));
    }

    /// <summary>Nobody tells the steps of an actor to its dust.</summary>
    private static void StandAlone(ORVPlayerCharacter model) => model.getEngineObject()?.Get<StompSmoke>()?.m_isStandalone = true;

    /// <summary>One actor after the other, a decision a frame, so that the queue of downloads has room for all.</summary>
    /// <returns>True when all are dressed.</returns>
    private bool DressActors()
    {
        if (m_loadingCharacter is { m_chara: var model })
        {
            bool fails = model.isError();
            if (!fails && !model.isModelCreatedAll())
            {
                return false;
            }
            // A first failure keeps the index and sets the count to 1, so the same actor is
            // dressed again. A second failure moves on with the count at 0, and PlaceActors then
            // deals with the failed model.
            bool again = fails && m_loadingRetryCount == 0;
            m_loadingIndex += again ? 0 : 1;
            m_loadingRetryCount = again ? 1 : 0;
            m_loadingCharacter = null;
        }
        if (Resources.checkLeftQueue())
        {
            // Monsters have nothing to put on; PlaceActors waits for their models.
            while (m_loadingIndex < m_objectList.Count && m_objectList[m_loadingIndex].m_type != CutsceneCharacter.TYPE_HUMAN)
            {
                m_loadingIndex++;
                m_loadingRetryCount = 0;
            }
            if (m_loadingIndex >= m_objectList.Count)
            {
                m_loadingIndex = m_loadingRetryCount = 0;
                return true;
            }
            Dress(m_loadingCharacter = m_objectList[m_loadingIndex]);
        }
        // Whole numbers: with 4 actors and index 1 this is 70 + 30 / 4 = 77. The list cannot be
        // empty here, because this step follows only when MakeActors has added an NPC_ actor.
        m_progBar.setRealProgress(Math.Min(70 + m_loadingIndex * 30 / m_objectList.Count, 100));
        return false;
    }

    private static void Dress(CutsceneCharacter actor)
    {
        foreach (CSModelAttachInfo item in actor.m_modelinfo.m_attachItems)
        {
            actor.m_chara.setAttachItemFromAI(item.m_attachId, item.m_model, headFlag: -1, item.m_texture, weaponType: 0, equipType: 0, "", "");
        }
    }

    /// <returns>True when all stand in their places but those whose models failed.</returns>
    private bool PlaceActors()
    {
        bool all = true;
        foreach (CutsceneCharacter actor in m_objectList)
        {
            // Both flags are final, so each call looks only at the actors that are still open.
            if (actor.m_changeparent || actor.m_skip)
            {
                continue;
            }
            // A failed model does not clear the result, or the loading would wait for it without
            // end.
            if (actor.m_chara.isError())
            {
                Log.Warning($"error: ORVPlayerCharacter: {actor.m_modelinfo.Name}");
                actor.m_skip = true;
            }
            else if (actor.m_chara.isModelCreatedAll() && actor.m_chara.findLinkModel() is { engineObject: { } body } link)
            {
                // From now on the body is a child of the place and follows it. The flags come
                // after, so that later calls pass this actor by.
                Place(body, actor.m_modelinfo.Node);
                (link.noUpdatePose, actor.m_changeparent) = (true, true);
            }
            else
            {
                all = false;
            }
        }
        return all;
    }

    private static void Place(Node body, Node place)
    {
        // The scale is read after SetParent, which has fitted it to keep the size in the world:
        // below a place of scale 2, a body of scale 1 gets 0.5 and still looks the same. Other
        // bodies, such as monsters, get 1 and so take on the scale of their place.
        bool keepsScale = place.Name.Contains(Me, StringComparison.Ordinal) || place.Name.Contains(KeepsScale, StringComparison.Ordinal);
        body.SetParent(place, keepWorld: true);
        body.SetLocalPose(Vector3.Zero, Quaternion.Identity, keepsScale ? body.LocalScale : Vector3.One);
        body.Name = place.Name;
    }

    private void DismissActors()
    {
        foreach (CutsceneCharacter actor in m_objectList)
        {
            actor.m_chara.destroy(fromCreate: false);
        }
        m_objectList.Clear();
        m_loadingCharacter = null;
        m_loadingIndex = m_loadingRetryCount = 0;
    }
}
