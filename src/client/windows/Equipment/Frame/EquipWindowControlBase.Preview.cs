namespace yxMobile;

/// <summary>The character in the middle of the window.</summary>
public abstract partial class EquipWindowControlBase
{
    private const int ButtonMiddle = 20, FrameMargin = 30;

    /// <summary>Enlarged, the frame covers the choice at its left.</summary>
    private static readonly CharaRenderWindow.CustomZoomParam s_zoom = new()
    {
        m_zoomParamList =
        [
            new(1.1f, (ButtonMiddle, ButtonMiddle), (FigureWidth - FrameMargin, PreviewHeight - FrameMargin)),
            new(1.5f, (ButtonMiddle, ButtonMiddle), (FigureWidth + 300, PreviewHeight + 60)),
        ],
    };

    private CharaRenderWindow? m_charaRenderWindow;

    /// <summary>There from <see cref="initialize"/> on.</summary>
    public CharaRenderWindow charaRenderWindow => m_charaRenderWindow!;

    /// <summary>One of the own classes in its equipment.</summary>
    /// <param name="removeFlag">Without the item instead of with it.</param>
    public void SetViewModel(int jobId, ItemDataSet? item, bool removeFlag, bool isAppearanceMode)
    {
        charaRenderWindow.dispEnable = true;
        charaRenderWindow.setViewModel(jobId, item, removeFlag, isAppearanceMode);
    }

    private CharaRenderWindow CreateCharacterRenderWindow()
    {
        CharaRenderWindow preview = CharaRenderWindow.Create(_preview.Node, CharaRenderWindow.ZoomType.Custom, s_zoom);
        preview.setPostion(_preview.Node, FigureWidth - Sizes.SmallButton, 0);
        preview.initialize(defaultDistance: 0, m_topStatus.OnChangedCharaRenderWindowZoom);
        preview.SetFocusCheckFrame(this);
        preview.ZoomDisplayKey.displayKeyCode = DisplayKeyCode.PAD_R1;
        return preview;
    }
}
