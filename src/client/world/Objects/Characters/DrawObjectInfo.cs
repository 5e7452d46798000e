/*
 * Copies a character's identity, measures and places out of its DrawObjectManagerObject, and shows
 * up to three marker nodes at those places. InitParam takes everything and clears m_b1st;
 * UpdateParam refreshes places and turns and moves the markers that exist. Each disp property
 * creates or destroys its marker through Mark, and the marker's node being there is itself the
 * shown state.
 */
namespace yxMobile;

/// <summary>Sits on a character's model: who it is, its measures, and for game masters three markers of where it is thought to be.</summary>
public sealed class DrawObjectInfo : Behaviour
{
    public const int BASE_MODEL_RADIUS_XZ = 19;
    public const int OFS_BILLBOARD_HEIGHT = 20;

    /// <summary>It does not know its character's measures yet.</summary>
    public bool m_b1st = true;
    public int m_characterGroupId, m_characterId;
    public string m_characterName = "", m_characterNameId = "";
    public int m_nameHeight;

    /// <summary>Percent.</summary>
    public int m_modelScale = 100;

    /// <summary>In the engine's space.</summary>
    public Vector3 m_goalPos, m_svrPos, m_moveGoalPos;
    /// <summary>
    /// In the game's sense of turning; PlaceMarkers changes the sign for the engine.
    /// </summary>
    public float m_goalRotate, m_svrRotate;

    private Node? m_goalObject, m_svrPosObject, m_moveGoalObject;

    public bool dispGoalObj
    {
        get => m_goalObject is not null;
        set => Mark(ref m_goalObject, value, "Goal");
    }

    public bool dispSvrPosObj
    {
        get => m_svrPosObject is not null;
        set => Mark(ref m_svrPosObject, value, "SvrPos");
    }

    public bool dispMoveGoalObj
    {
        get => m_moveGoalObject is not null;
        set => Mark(ref m_moveGoalObject, value, "MoveGoal");
    }

    public void InitParam(DrawObjectManagerObject dobj)
    {
        m_b1st = false;
        m_characterGroupId = dobj.m_characterGroupId;
        m_characterId = dobj.m_characterId;
        m_characterName = dobj.m_name;
        m_characterNameId = dobj.m_nameId;
        m_modelScale = dobj.m_modelScale;
        m_nameHeight = dobj.m_nameHeight;
        UpdateParam(dobj);
    }

    /// <summary>
    /// Takes the own player's values from GameDataSet; names and places are left as they were.
    /// </summary>
    [Spare]
    public void InitParamForMyChara(GameDataSet gameDataSet)
    {
        m_b1st = false;
        m_characterGroupId = GameDataSet.OBJECT_GROUP_PC;
        m_characterId = gameDataSet.m_myCharacterId;
        m_modelScale = gameDataSet.m_myModelScale;
        m_nameHeight = gameDataSet.m_myNameHeight;
    }

    public void UpdateParam(DrawObjectManagerObject dobj)
    {
        m_goalPos = DrawObjectManager.Mirrored(dobj.m_GoalPos.m_value);
        m_svrPos = DrawObjectManager.Mirrored(dobj.m_svrNowPos.m_value);
        m_moveGoalPos = DrawObjectManager.Mirrored(dobj.m_moveGoalPos.m_value);
        m_goalRotate = dobj.m_goalRotate;
        m_svrRotate = dobj.m_svrRotate;
        PlaceMarkers();
    }

    public void DeleteParam(DrawObjectManagerObject dobj) => HideMarkers();

    /// <summary>
    /// The markers hang under the model's parent, not under the model, so they would outlive it
    /// without this.
    /// </summary>
    protected override void Destroyed() => HideMarkers();

    private void HideMarkers() => dispGoalObj = dispSvrPosObj = dispMoveGoalObj = false;

    private void PlaceMarkers()
    {
        m_goalObject?.Position = m_goalPos;
        // Mirroring the X axis reverses turns about Y, hence the minus: 90 becomes -90.
        m_goalObject?.Euler = new(0, -m_goalRotate, 0);
        m_svrPosObject?.Position = m_svrPos;
        m_svrPosObject?.Euler = new(0, -m_svrRotate, 0);
        m_moveGoalObject?.Position = m_moveGoalPos;
    }

    /// <summary>
    /// The ref points at the field itself, so PlaceMarkers already finds the new node. When the
    /// template does not load, the field stays null and the property still reads false.
    /// </summary>
    private void Mark(ref Node? marker, bool show, string kind)
    {
        if (!show)
        {
            Scene.Destroy(marker);
            marker = null;
        }
        else if (marker is null && ZQResources.Load<Node>($"Silhouette/DrawObjInfo_{kind}") is { } template)
        {
            marker = template.Copy(Node.Parent);
            marker.Name = $"{kind} {m_characterName}:{m_characterNameId} {m_characterGroupId}:{m_characterId}";
            // Sits above the scaled name height: scale 150 and height 100 give 1.5 * 100 + 20 =
            // 170. It is set on creation and does not follow a later change of scale.
            marker.Child("Scaler/Root")?.LocalPosition = new(0, m_modelScale / 100f * m_nameHeight + OFS_BILLBOARD_HEIGHT, 0);
            PlaceMarkers();
        }
    }
}
