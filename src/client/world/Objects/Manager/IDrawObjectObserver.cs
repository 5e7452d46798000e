namespace yxMobile;

/// <summary>Hears when a character comes, changes or goes.</summary>
public interface IDrawObjectObserver
{
    void createNotify(DrawObjectManagerObject dobj);

    void updateNotify(DrawObjectManagerObject dobj);

    void deleteNotify(DrawObjectManagerObject dobj);
}
