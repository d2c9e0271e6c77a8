/*
 * Both taps go through Offer, which shows only the locked text while the opening's setting is 0,
 * and otherwise asks first and plays on a yes. The drama panel runs by itself and calls back at
 * its end, while OnFrame polls the film. Both are built under the dialog parent, so Initialize
 * must come before a tap.
 */
namespace Veylorn;

/// <summary>Shows the opening of the third story again, whole or only its film.</summary>
public sealed class PanelV3OpeningOption : Component
{
    public const string MovieLocked = "3部開始\n 可以播放3部開場動畫。";
    const string DramaLocked = "3部開始\n 可以播放3部開場劇情。", Advice = "Wi-Fi環境等，連線安定\n建議狀態。\n\n";

    SceneObject _nullCommonObj;
    PanelBGLoading? _panelBgLoading;
    PanelMoviePlayer? _panelMoviePlayer;

    public bool IsPlaying => _panelMoviePlayer || _panelBgLoading;

    /// <param name="dialogParent">Lies in the screen's middle, over the book.</param>
    public void Initialize(SceneObject dialogParent) => _nullCommonObj = dialogParent;

    protected override void OnFrame()
    {
        if (_panelMoviePlayer && _panelMoviePlayer.IsFinished())
            SkipPanelMoviePlayer();
    }

    void OnTapV3OpDrama() => Offer("開場劇情＆動畫\n要播放嗎？", DramaLocked, () =>
    {
        _panelBgLoading = Resources.Instantiate<PanelBGLoading>("2D/Prefab/Tutorial/Panel_BGLoading", _nullCommonObj)!;
        _panelBgLoading.Initialize(Object, _nullCommonObj);
        // The callback comes at the end of the panel's sequence; Dismiss then runs the tween
        // backwards, and the panel destroys itself when that is done.
        _panelBgLoading.BringIn(_ =>
        {
            _panelBgLoading.Dismiss(destroy: true);
            SoundManager.GetBgmPlayer().Play("BGM_MENU");
        });
    });

    void OnTapV3OpMovie() => Offer("要播放開場動畫嗎？", MovieLocked, () =>
    {
        _panelMoviePlayer = Resources.Instantiate<PanelMoviePlayer>("2D/Prefab/Common/Ver3/Panel_MoviePlayer", _nullCommonObj)!;
        _panelMoviePlayer.Initialize(Object);
    });

    void SkipPanelMoviePlayer()
    {
        // Clearing the field keeps OnFrame from ending the same film again on the next frame.
        _panelMoviePlayer?.Object.Destroy();
        _panelMoviePlayer = null;
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
    }

    void Offer(string question, string locked, Action play)
    {
        Sfx.Play("SE_TOUCH");
        if (LocalSettings.GetInt(PanelBGLoading._playerPrefs) == 0)
            PanelCommonDialog.Ask(_nullCommonObj, locked);
        else
            PanelCommonDialog.Ask(_nullCommonObj, Advice + question, yes =>
            {
                if (yes)
                    play();
            }, "是", "否", okSound: "SE_TOUCH");
    }
}
