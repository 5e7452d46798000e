namespace yxMobile;

/// <summary>The icon of a class; a click asks its owner for the class's name.</summary>
public sealed class JobIconItem : Behaviour, ITouched
{
    private Action<JobIconItem>? m_owner;

    public int JobId { get; private set; }

    public void SetParam(int jobId, Action<JobIconItem> owner) => (JobId, m_owner) = (jobId, owner);

    public void OnClick() => m_owner?.Invoke(this);
}
