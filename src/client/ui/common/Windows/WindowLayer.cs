namespace yxMobile;

/// <summary>The logic of a window that is open as long as its view exists. A window writes <see cref="Open"/>, and what is its own.</summary>
/// <param name="type">One of the CTRLMODE constants of the game state.</param>
public abstract class WindowLayer<TView>(int type, string typeName) : ExclusiveLayer(type, typeName) where TView : Behaviour
{
    private const float FadeIn = 0.2f;

    /// <summary>Closing leads back to the menu. Opening clears it, the view's back button sets it.</summary>
    protected bool m_isReturnMenu;

    private TView? _view;

    /// <summary>Null while the window is closed.</summary>
    public TView? View => _view.Live() ? _view : null;

    /// <summary>What opening answers while the window is open. There is never a second view.</summary>
    protected virtual bool ToleratesSecondOpen => false;

    public override bool isOpenLayer() => View is not null;

    public override bool openLayer(int param)
    {
        if (Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET) is null)
        {
            return false;
        }
        if (isOpenLayer())
        {
            return ToleratesSecondOpen;
        }
        closeLayer(); // a view that destroyed itself may not have been noticed yet
        m_isReturnMenu = false;
        _view = Open(param);
        return _view is not null;
    }

    public override void closeLayer()
    {
        if (_view is not { } view)
        {
            return;
        }
        _view = null;
        ZQUITools.DestroyGameObject(view);
        Closed();
    }

    public override void exitLayer() => closeLayer();

    public override bool isReturnMenu() => m_isReturnMenu;

    /// <summary>Makes and fills the view: by one of the three ways below, or by the view's own factory.</summary>
    /// <returns>Null refuses to open.</returns>
    protected abstract TView? Open(int param);

    /// <summary>Once after each opening, however the window ended.</summary>
    protected virtual void Closed()
    {
    }

    /// <summary>Closes the window and leads to the menu.</summary>
    protected void Back()
    {
        m_isReturnMenu = true;
        closeLayer();
    }

    /// <summary>Opens a template over the field display. The back and close buttons of a <see cref="WindowView"/> end the window.</summary>
    protected TView OpenTemplate(string path)
    {
        TView view = ZQUITools.OpenPrefab(null, Template.Find(path), addDepth: Sizes.WindowDepth)?.Get<TView>()
            ?? throw new InvalidOperationException($"{path} cannot be opened as {typeof(TView).Name}: the template or the interface is missing.");
        if (view is WindowView { Window: var window })
        {
            window.OnBack.Add(Back);
            window.OnClose.Add(closeLayer);
        }
        return view;
    }

    /// <summary>The same for a view that fills the screen: it fades in.</summary>
    protected TView OpenFullScreen(string path)
    {
        TView view = OpenTemplate(path);
        (view.Node.LocalPosition, view.Node.LocalScale) = (Vector3.Zero, Vector3.One);
        view.Node.GetOrAdd<Panel>().Alpha = 0;
        FadeTween.Begin(view.Node, FadeIn, 1);
        return view;
    }

    /// <summary>For a window that is one question. Keys begin at the second answer; either answer closes the dialog, and so the window.</summary>
    protected static ResizableYesOrNoDialog OpenQuestion(string message, string yes, string no, Action onYes, Action? onNo = null)
    {
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow();
        dialog.SetMessageText(message);
        dialog.SetButtonText(0, yes);
        dialog.SetButtonText(1, no);
        dialog.SetButtonAction(0, () => Answer(onYes));
        dialog.SetButtonAction(1, () => Answer(onNo));
        dialog.SetFocus(1);
        return dialog;

        void Answer(Action? action)
        {
            dialog.Close();
            action?.Invoke();
        }
    }
}
