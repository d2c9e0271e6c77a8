/*
 * Initialize starts Play as a routine, which runs PlayDrama, the film and PlayDrama again, and
 * notes each step in currentType. BringIn keeps the callback and runs the tween forward; Play
 * calls back when all is over. The owner then calls Dismiss, which runs the tween backwards, and
 * TweenEventReceiver destroys the panel at its end if that was asked for. Changes between the
 * parts happen behind the transition's cover.
 */
namespace Veylorn;

/// <summary>The opening of the third story: a drama, the film, and another drama. What is missing of them is left out.</summary>
public sealed partial class PanelBGLoading : Component, IWindow, IAnsweringWindow
{
    public enum SequenceType { None, Drama_Start, Drama_Wait, Drama_Fade, Movie_Start, Movie_Wait, Movie_End, Drama_Start_02, Drama_Wait_02, Drama_Fade_02, End }

    /// <summary>The setting that is 1 once the opening was shown.</summary>
    public const string _playerPrefs = "Ver3Opening";

    [Ui] Tween _tweener;
    [Ui] SceneObject _touchBlock, _nullDownload, _nullMoviePlayer;

    SceneObject? _rootDrama;
    PanelDrama? _panelDrama;
    Action<bool>? _callback;
    bool _destroy;

    public SequenceType currentType { get; private set; }

    public bool IsOpen() => _touchBlock.Active;

    public void Initialize(SceneObject? owner, SceneObject? rootDrama)
    {
        _rootDrama = rootDrama;
        StartRoutine(Play());
    }

    public void BringIn(Action<bool>? callback)
    {
        _callback = callback;
        _tweener.Restart();
    }

    /// <summary>
    /// IsOpen turns false here at once, while the tween is still running.
    /// </summary>
    public void Dismiss(bool destroy)
    {
        (_destroy, _touchBlock.Active) = (destroy, false);
        _tweener.PlayReverse();
    }

    void TweenEventReceiver()
    {
        // The direction is checked so that a forward run can't destroy the panel.
        if (_destroy && _tweener.Direction == TweenDirection.Reverse)
            Object.Destroy();
    }

    void SkipPanelMoviePlayer()
    {
        // A skip counts only while the film is being waited for; at another step it would put
        // currentType out of order.
        if (currentType == SequenceType.Movie_Wait)
            currentType = SequenceType.Movie_End;
    }

    IEnumerator Play()
    {
        var music = SoundManager.GetBgmPlayer();
        currentType = SequenceType.Drama_Start;
        music.FadeOut(0.3f);
        yield return SequenceManager.Covered();
        yield return PlayDrama(SpDramaData.Trigger.OpeningDrama01, SequenceType.Drama_Wait, SequenceType.Drama_Fade);
        music.Stop();

        currentType = SequenceType.Movie_Start;
        // If the film can't be made, the cover stays down until the second drama or the end.
        if (Resources.Instantiate<PanelMoviePlayer>("2D/Prefab/Common/Ver3/Panel_MoviePlayer", _nullMoviePlayer) is { } movie)
        {
            movie.Initialize(Object);
            SequenceManager.FinishTransition();
            currentType = SequenceType.Movie_Wait;
            yield return Wait.For(() => currentType == SequenceType.Movie_End || movie.IsFinished());
            // Set here as well for a film that ran to its end, so that a late skip does nothing.
            currentType = SequenceType.Movie_End;
            yield return SequenceManager.Covered();
            movie.Object.Destroy();
        }

        currentType = SequenceType.Drama_Start_02;
        yield return PlayDrama(SpDramaData.Trigger.OpeningDrama02, SequenceType.Drama_Wait_02, SequenceType.Drama_Fade_02);
        DataManager.clientData.PlayBGM();
        _panelDrama?.Object.Destroy();
        currentType = SequenceType.End;
        // Lifts the cover even if both dramas and the film were missing, before the owner is
        // called.
        SequenceManager.FinishTransition();
        _callback?.Invoke(true);
    }

    /// <summary>Begins and ends behind the cover.</summary>
    IEnumerator PlayDrama(SpDramaData.Trigger trigger, SequenceType playing, SequenceType fading)
    {
        // No master data or an empty list leaves the drama out; of several entries only the first
        // is played.
        if (DataManager.spdrama.masterData?.GetSpDramaDataList(trigger) is not [var first, ..])
            yield break;
        // The second drama uses the same panel again, which is why it is hidden below and
        // destroyed only at the end of Play. Without a root it is put under this panel.
        if (!_panelDrama)
            _panelDrama = PanelDrama.Create(_rootDrama ?? Object)!;
        _panelDrama.PlaySpDrama(first.drama_id, forbiddenSkip: false, isSave: true, book: false);
        currentType = playing;
        yield return Wait.For(_panelDrama.IsDramaDone);
        (currentType, _nullDownload.Active) = (fading, true);
        // The drama is taken down only once the cover is there, and _nullDownload is shown in the
        // meantime.
        yield return SequenceManager.Covered();
        _panelDrama.ExitEvent();
        _panelDrama.Hide(true);
        _nullDownload.Active = false;
    }
}
