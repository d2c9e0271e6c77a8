/*
 * Runs the scene in which event points are exchanged. Opening fetches the shop data, shows the
 * background and the keeper, and may ask which points to spend first, before the tabs are brought
 * in. An error or an ended event leads to a message and back to the map instead. The tabs report
 * later trouble to the handlers at the end of this class.
 */
namespace Veylorn;

/// <summary>The scene in which the points of a mop-up are exchanged, one tab for each kind.</summary>
public sealed class PanelExchangeShop : ShopScene
{
    public const string IconFolder = "MopUp", ExchangeSelectPrefName = "ExchangeShopSelectPref";

    [Ui] CommonSceneName _sceneName;
    [Ui] Picture _background;
    [Ui] CommonCharacter _character;
    [Ui] SceneObject _nullListBase;
    [Ui] Label _exchangeInfoTerm;

    PanelExchangeListBase? _exchangeListBase;
    PanelCommonDialog? _commonDialog;
    /// <summary>
    /// A value below 1 means that no kind has been chosen yet.
    /// </summary>
    int _selectedPointTypeId;
    bool _isNeedPlayVoice;
    string _errorMessage = "";

    static daExchangeShop Shop => DataManager.exchangeShop;

    protected override bool IsDispWindow => _commonDialog || _exchangeListBase is { IsDispWindow: true };

    /// <summary>The event's own figure, if the server has it.</summary>
    public static void ShowKeeper(CommonCharacter figure, SceneObject owner)
    {
        // ExchangeSelectDialog uses this as well, so the scene and the question show the same
        // figure.
        var isThere = DataManager.file.isServerFileExists(daExchangeShop.CharacterBundlePath, Shop.GetCharacterBundleName());
        figure.Initialize(owner, isThere ? Shop.GetCharacterBundleName() : daExchangeShop.DefaultCharacterBundleName);
    }

    protected override void OnStart() => StartRoutine(Open());

    /// <summary>
    /// The requested point type is taken over and reset to 0 in one step, so it counts for a single
    /// opening. A return from the reward scene gets no greeting.
    /// </summary>
    IEnumerator Open()
    {
        (_selectedPointTypeId, Shop.ShopStartPointTypeId) = (Shop.ShopStartPointTypeId, 0);
        _isNeedPlayVoice = SequenceManager.GetLastSequenceName() != "Reward";
        _sceneName.Initialize(CommonSceneName.SceneMode.MopUp, "交換所");
        yield return EventCheck();
        yield return DispBase();
        // Judged only after DispBase, which finishes the transition, so the message appears in a
        // visible scene.
        if (_errorMessage != "")
        {
            TellAndLeave(_errorMessage);
            yield break;
        }
        CreateBars(PanelCommonMoney.CommonMoneyType.Exchange);
        // The question is skipped if a point type was handed over, or if the player ticked it away
        // for this same cover id. Another id brings it back.
        if (Shop.IsExchangeShopOpen() && _selectedPointTypeId < 1 && LocalSettings.GetInt(ExchangeSelectPrefName) != DataManager.gameinfo.cover!.cover_id)
            yield return SelectDialog();
        // Checked again, as the event may have ended while the question was open.
        if (Shop.IsExchangeShopOpen())
            DispStart();
        else
            TransitionEventFinished();
    }

    /// <summary>A closed exchange has nothing to fetch; its scene shows the default pictures.</summary>
    IEnumerator EventCheck()
    {
        // Leaves the error message empty, so Open goes on to say that the event is over.
        if (!Shop.IsExchangeShopOpen())
            yield break;
        DP_RESULT? result = null;
        DataManager.accessor.getExchangeShopData(answer => result = answer);
        yield return Wait.For(() => result is not null);
        SoundManager.GetBgmPlayer().Play(Shop.GetShopBgm());
        _errorMessage = result == DP_RESULT.OK ? "" : $"連線發生錯誤 (err:{result})";
    }

    IEnumerator SelectDialog()
    {
        var dialog = ExchangeSelectDialog.Create(_nullCommonDialog)!;
        dialog.BringIn(chosen => _selectedPointTypeId = chosen);
        FinishCharaAppear();
        // The dialog destroys itself and reports the choice within the same tap, so the point type
        // is set by the time this wait ends.
        yield return Wait.For(() => !dialog);
    }

    IEnumerator DispBase()
    {
        var isThere = DataManager.file.isServerFileExists(daExchangeShop.BackgroundBundlePath, Shop.GetBackgroundBundleName());
        ShowKeeper(_character, Object);
        yield return Load(_background, daExchangeShop.BackgroundBundlePath, isThere ? Shop.GetBackgroundBundleName() : daExchangeShop.DefaultBackgroundBundleName);
        yield return Wait.For(() => _character.IsReady);
        SequenceManager.FinishTransition();
        SetTouchFilter(false);
    }

    void DispStart()
    {
        _exchangeInfoTerm.Text = $"{DataManager.getDateTime(DataManager.gameinfo.cover!.dist_end):MM月dd日 HH':'mm} 止";
        _exchangeListBase = Resources.Instantiate<PanelExchangeListBase>("2D/Prefab/ExchangeShop/Panel_ExchangeListBase", _nullListBase)!;
        _exchangeListBase.Initialize(Object);
        _exchangeListBase.BringIn(_selectedPointTypeId);
        _character.BringIn(skipAnimation: false);
    }

    void FinishCharaAppear()
    {
        if (_isNeedPlayVoice && Shop.GetShopEnterVoice() is { } voice && DataManager.file.isServerFileExists("Voice", voice))
            StartRoutine(Greet(voice));
        // Cleared even if no voice was found, so the greeting is tried once at most.
        _isNeedPlayVoice = false;
    }

    static IEnumerator Greet(string voice)
    {
        yield return new AssetWait<AudioClip>("Voice", voice);
        SoundManager.GetSePlayer().PlayVoice(voice, default, 1);
    }

    /// <summary>
    /// Does nothing until DispStart has created the tabs.
    /// </summary>
    protected override void ShowPage(bool show) => _exchangeListBase?.SetRingShopActive(show);
    void TransitionEventFinished() => TellAndLeave("活動終了。");
    void OnShopDoesNotExist() => TellAndLeave("活動結束，\n無法進行交換。");

    /// <summary>
    /// Keeping the dialog in the field makes IsDispWindow count it as an open window.
    /// </summary>
    void TellAndLeave(string text) => _commonDialog = PanelCommonDialog.Ask(_nullCommonDialog, text, static _ => SequenceManager.ChangeSequence("Map"), okSound: "SE_FIX");
}
