/*
 * Steers the scene between the list and the page of one character, with _state deciding which
 * input counts. OnStart prepares the list and starts Open, which waits for the opening drama, the
 * server and the asset bundles before it enters Top. A tapped character goes through
 * CallBiographiesInfo and a fade to ShowBiographiesInfo, and OnClickExit leads back. CidToShow and
 * StartDispGroupExpansion are static, so they can be set before the scene exists, and are used up
 * by it.
 */
namespace Veylorn;

/// <summary>The scene "Biographies": the list of everybody the player has met, and the page of one of them.</summary>
public sealed class SeqBiographies : Component
{
    public enum State { WaitInit, StartCheck, ConnectServer, LoadWait, Top, BiographiesInfo, GroupExpansion, End }

    /// <summary>The character whose page opens at once; 0 for none.</summary>
    public static int CidToShow { get; set; }
    public static bool StartDispGroupExpansion { get; set; }

    [Ui] PanelBiographiesTop _biographiesTop;
    [Ui] Camera _camera;
    [Ui] PanelCommonEdge _commonEdge;
    [Ui] SceneObject _nullCharaInfo, _rootDrama, _root3D;

    BiographiesCharaInfo? _biographiesInfo;
    State _state;
    int _infoCharaId;

    public static PanelWebDialog? CreateHelpWebDialog(Component owner) => owner.OpenHelp(BiographiesUtils.HelpUrl, closed: DataManager.session.setNewsShown);

    public void ChangeState(State state)
    {
        // End is final: once it is set, no call here can leave it or change the sequence twice.
        if (state == _state || _state == State.End)
            return;
        _state = state;
        if (state == State.End)
            SequenceManager.ChangeSequence("Map");
    }

    protected override void OnStart()
    {
        _commonEdge.Initialize(Object);
        _commonEdge.SetEdgeBaseActive(false);
        _commonEdge.SetObjectActive(PanelCommonEdge.ObjectType.Close, true);
        _biographiesTop.Initialize(_camera, CallBiographiesInfo);
        StartRoutine(Open());
    }

    protected override void OnFrame()
    {
        // The back button is polled last, so it is not asked for while a page, a dialog or a
        // window is in front.
        if (_state != State.Top || _commonEdge.IsDispDialog || _biographiesTop.IsDisplayWindow() || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_FIX");
        ChangeState(State.End);
    }

    IEnumerator Open()
    {
        // Only an unread drama plays, and only the first of the list; missing master data or an
        // empty list skips it.
        if (DataManager.spdrama.masterData is { } dramas && !dramas.IsRead(SpDramaData.Trigger.Biographies)
            && dramas.GetForceSpDramaDataList(SpDramaData.Trigger.Biographies) is [var opening, ..])
            yield return OpeningDrama.Play(_rootDrama, opening.drama_id, isSave: true);
        SoundManager.GetBgmPlayer().Play("BGM_MENU");

        // Set before the request, because the answer moves the state on to LoadWait. Set
        // afterwards, it could overwrite an answer that came at once, and the wait below would not
        // end.
        _state = State.ConnectServer;
        DataManager.accessor.getUserPlayedProgress(_ => _state = State.LoadWait);
        yield return Wait.For(() => _state == State.LoadWait && !AssetBundleManager.Get().isLoadRequestFile());

        _state = State.Top;
        var first = CidToShow;
        // Cleared on reading, so that the next visit to the scene starts with the list.
        CidToShow = 0;
        _biographiesTop.BringIn();
        // A page would cover the guide.
        if (BiographiesUtils.IsShowHowToPlay())
            StartDispGroupExpansion = false;
        else if (first > 0)
        {
            // BringIn has only just asked the transition to finish; the page's own fade starts
            // once that is done.
            yield return Wait.For(SequenceManager.IsTransitionStateNone);
            CallBiographiesInfo(first);
        }
    }

    void CallBiographiesInfo(int charaId)
    {
        if (_state != State.Top)
            return;
        (_state, _infoCharaId) = (State.BiographiesInfo, charaId);
        // The state has already left Top here, so a second tap during the fade is ignored. The id
        // waits in _infoCharaId, as the transition's callback takes no arguments.
        SequenceManager.StartTransition(TransitionType.Fade, ShowBiographiesInfo);
    }

    void ShowBiographiesInfo()
    {
        _biographiesTop.Dismiss();
        _commonEdge.Object.Active = false;
        // The page is created once and reused, so the flag takes effect only at its creation.
        _biographiesInfo ??= BiographiesCharaInfo.Create(_nullCharaInfo, _root3D, this, StartDispGroupExpansion);
        StartDispGroupExpansion = false;
        _biographiesInfo?.BringIn(_infoCharaId);
    }

    /// <summary>One step back: from the inks to the page, from the page to the list.</summary>
    public void OnClickExit()
    {
        if (!_biographiesInfo || _biographiesInfo.IsWindowOpen())
            return;
        if (_state == State.GroupExpansion)
            _biographiesInfo.SwitchGroupExpansionToCharaInfo(() => _state = State.BiographiesInfo);
        else if (_state == State.BiographiesInfo)
            SequenceManager.StartTransition(TransitionType.Fade, () =>
            {
                (_commonEdge.Object.Active, _biographiesInfo.Object.Active) = (true, false);
                _biographiesTop.BringIn();
                // Top comes back only inside the fade's callback, after the list is shown again;
                // until then the list's taps and the back button stay without effect.
                _state = State.Top;
            });
    }

    void OnTouchClose()
    {
        if (_state == State.Top)
            ChangeState(State.End);
    }
}
