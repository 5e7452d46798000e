namespace yxMobile;

/// <summary>What all views of the fallen player have: a message, a fade, and a mask over the rest of the screen.</summary>
public sealed class ReviveDlg_Common : Behaviour
{
    private const float FadeTime = 0.25f;

    private string? _message;

    /// <summary>Null for a view without answers.</summary>
    public ZQDialogResult? Result { get; init; }

    public required Label m_Measseage { get; init; }

    /// <summary>For a view without answers: shows the first line.</summary>
    public Label? Title { get; init; }

    public required Button m_ScreenMask { get; init; }

    /// <summary>Builds a dialog. Its first answer is the way on, and stands at the right.</summary>
    public static ReviveDlg_Common Build(Node root, string sign, ButtonKind kind, params ButtonKind[] answers)
    {
        ZQDialogResult result = ZQDialogResult.Build(root, sign, kind,
            [.. answers.Select(static (answer, i) => (answer, i == 0 ? ZQDialogResult.ResultCode.Yes : ZQDialogResult.ResultCode.No)).Reverse()]);
        Array.Reverse(result.m_buttons);
        result.IsClosedToDestroy = false; // the game mode reads the answer, and then fades it out
        return root.Add(new ReviveDlg_Common { Result = result, m_Measseage = result.m_messageLabel!, m_ScreenMask = Mask(root) });
    }

    /// <summary>A dimmer that can be clicked, in place of the plain one that a dialog would add.</summary>
    public static Button Mask(Node root)
    {
        Scene.DestroyNow(root.Get<ZQAddDimmer>());
        return root.Dimmer().Node.GetOrAdd<Button>();
    }

    /// <summary>Changes the message. The game mode does so in every frame.</summary>
    public void SetMeasseage(string text)
    {
        if (_message == text)
        {
            return;
        }
        _message = text;
        string converted = DrawUtility.ConvertFormattedText(text.Replace("\n\n\n", "\n\n").Replace("\n", "@n")).TrimEnd();
        if (Result is not null)
        {
            Result.SetMessage(converted);
            return;
        }
        int end = converted.IndexOf('\n') is >= 0 and var at ? at : converted.Length;
        Title!.Text = converted[..end];
        m_Measseage.Text = converted[end..].TrimStart();
    }

    /// <param name="act1">Runs at the touch.</param>
    /// <param name="act2">Runs when the view has faded.</param>
    public void setOutSideTouchClose(bool enable, Action? act1, Action? act2)
    {
        m_ScreenMask.OnClick.Clear();
        if (enable)
        {
            m_ScreenMask.OnClick.Add(() =>
            {
                act1?.Invoke();
                FadeOut(act2);
            }, once: true);
        }
    }

    public void FadeIn(Action? act)
    {
        Node.Get<Panel>()!.Alpha = 0;
        Fade(1, act);
    }

    /// <summary>From now on it takes no input: the next dialog may be open already.</summary>
    public void FadeOut(Action? act)
    {
        List<TouchArea> areas = [];
        Node.CollectBelow(areas);
        areas.ForEach(static area => area.Enabled = false);
        Result?.Window!.Focus.Enabled = false;
        Fade(0, act);
    }

    private void Fade(float alpha, Action? act)
    {
        FadeTween fade = FadeTween.Begin(Node, FadeTime, alpha);
        fade.OnFinished.Clear();
        if (act is not null)
        {
            fade.OnFinished.Add(this, act, once: true);
        }
    }
}
