namespace yxMobile;

/// <summary>Blurs what is not as far away as the target or the own character.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The player's wish, which outlasts the camera.</summary>
    private bool m_mainCameraDofMode;

    /// <summary>Kept, because it is asked for in every frame.</summary>
    private DepthOfField? _depthOfField;

    public bool isMainCameraDOF() => m_mainCameraDofMode;

    public void mainCameraDOF_On()
    {
        m_mainCameraDofMode = true;
        if (m_nowGameMode == GAMEMODE.MAIN)
        {
            MakeDepthOfField()?.Enabled = true;
        }
    }

    public void mainCameraDOF_Off()
    {
        m_mainCameraDofMode = false;
        if (m_nowGameMode == GAMEMODE.MAIN && _depthOfField.Live())
        {
            _depthOfField.Enabled = false;
        }
    }

    public void mainCameraDOF_Release()
    {
        Scene.DestroyNow(_depthOfField);
        _depthOfField = null;
    }

    /// <summary>Every frame. A target that was chosen automatically gets the focus only in a talk.</summary>
    public void adjustMainCameraDOFTarget()
    {
        bool onTarget = m_nowTargetId != 0 && (Objects.isUserSelect() || m_controlMode == CTRLMODE_NPC_EVENT);
        setMainCameraDOFTarget(onTarget ? Objects.getSelect()?.getTransform() : null);
    }

    /// <param name="transform">Null for the own character.</param>
    public void setMainCameraDOFTarget(Node? transform)
    {
        if (m_nowGameMode == GAMEMODE.MAIN && m_mainCameraDofMode)
        {
            MakeDepthOfField()?.Focus = transform ?? m_myCharacter?.getEngineObject();
        }
    }

    private DepthOfField? MakeDepthOfField() =>
        _depthOfField.Live() ? _depthOfField : _depthOfField = Camera.Main?.Node.GetOrAdd<DepthOfField>();
}
