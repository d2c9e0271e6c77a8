namespace Veylorn;

/// <summary>The scene in which the player picks one of his own cards to come along as a helper.</summary>
public sealed class SeqOwnHelper : Component
{
    /// <summary>The party scene that opened it.</summary>
    public static string ReturnSceneName = "";

    [Ui] PanelOwnHelper _ownHelper;
    [Ui] CardResourceManager _resourceManager;
    [Ui] Camera _camera;
    [Ui] SceneObject _root3D;

    protected override void OnStart()
    {
        if (DataManager.user.player is not null)
            StartRoutine(Load());
    }

    IEnumerator Load()
    {
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        _ownHelper.Initialize(_root3D, _camera, _resourceManager, scene => SequenceManager.ChangeSequence(scene));
        var picture = new AssetWait<Texture>("Common", PanelOwnHelper.TopPictureBundleName);
        yield return picture;
        _ownHelper.Show(picture.Asset);
        SequenceManager.FinishTransition();
    }
}
