/*
 * Runs the result scene of a growth action as a state machine. OnStart begins Load, which reads
 * the player's composeInfo, has ChooseEffects turn it into flags and starts the card effect.
 * OnFrame notices that the running effect is done, OnTap cuts it short or confirms it, and both
 * lead on to SetNextEffect, which shows the first effect still flagged or calls Leave.
 * ComposeExecMode and IsSkipComposeEffect must be set before the scene starts, because Load and
 * ChooseEffects read them.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Shows what a growth action has brought, one effect after the other, and goes back to the screen that asked for it.</summary>
public sealed partial class SeqComposeResult : Component
{
    public enum ExecMode { WeaponPowerUp, RuneGetCompose, CharaPowerUp, CharaLimitBreak, WeaponEvolve, WeaponSkinChange }

    /// <summary>
    /// WaitLoad is the default value and holds until Load sets another state. WeaponLvUpFailed,
    /// GetRuneFailed and Max have no case in OnFrame or OnTap: in the first two the dialog's button
    /// leads on, and in Max the scene is already being left.
    /// </summary>
    public enum SeqState
    {
        WaitLoad, CardEffect, ComposeResult, Wait, CharaLvUp, WeaponLvUp, WeaponSkinChange, WeaponLvUpFailed, GetRuneSuccess, GetRuneSuccessWait,
        RuneSelect, RuneFix, GetRuneFailed, Done, RuneReleaseDialog, Max,
    }

    /// <summary>Seconds in which a tap was still meant for the effect before.</summary>
    const float EffectWaitTime = 0.5f, MusicFade = 0.5f;

    /// <summary>What whoever leads here leaves for the scene's start.</summary>
    public static string? ReturnSeqName = "";
    public static ExecMode ComposeExecMode;
    public static bool IsSkipComposeEffect;
    /// <summary>
    /// Number of entries filled at the front of _resourceCharaRarity; those behind are zero.
    /// </summary>
    public static int _resourceCharaNum;
    public static readonly int[] _resourceCharaRarity = new int[10];

    [Ui] PanelComposeEffect _composeEffect;
    [Ui] CardResourceManager _resourceManager;
    [Ui] ModelCameraInfo _modelCameraInfo;
    [Ui] Camera _camera;
    [Ui] SceneObject _nullCharaLvUp, _nullWeaponUp, _nullRune, _nullDialog, _root3D;

    /// <summary>
    /// Set by Load once prev and now are known to be there, which is what the null-forgiving uses
    /// of them rely on.
    /// </summary>
    CharaResultInfo _result;
    PanelLvUpChara? _lvUpPanel;
    SeqState _state;
    float _counter;
    /// <summary>
    /// While set, taps are dropped and a finished card effect does not move on.
    /// </summary>
    bool _isFingarTapStop;

    /// <summary>The effects that are still to come.</summary>
    bool _isCharaLvUp, _isWeaponChanged, _isWeaponSkinChanged, _isWeaponUp, _isWeaponUpFailed, _isGetRune, _isGetRuneFailed;

    /// <summary>
    /// Writes one entry per copy used, not per kind: three of rarity 4 and one of rarity 5 give 4,
    /// 4, 4, 5 and a count of 4. Take cuts the list at the array's ten places, since CopyTo would
    /// throw on a longer one.
    /// </summary>
    public static void SetResourceRarity(IEnumerable<PanelArcanaBox.SelectedArcana> materials)
    {
        int[] rarities = [.. materials.SelectMany(entry => Enumerable.Repeat(entry.arcana.rarity, (int)entry.selectedNum)).Take(_resourceCharaRarity.Length)];
        Array.Clear(_resourceCharaRarity);
        rarities.CopyTo(_resourceCharaRarity, 0);
        _resourceCharaNum = rarities.Length;
    }

    /// <summary>
    /// The list pattern needs at least one id, so a null result, null ids and an empty array all
    /// give false.
    /// </summary>
    public static bool IsGetRuneSuccess(CharaResultInfo? result) => result?.runeIds is [_, ..];

    public void SetState(SeqState state) => (_state, _counter) = (state, 0);

    protected override void OnEnable() => Gestures.Listen(this, tap: OnTap);

    /// <summary>
    /// Load dereferences the player without a check of its own, so it must not start without one.
    /// </summary>
    protected override void OnStart()
    {
        if (DataManager.user.player is not null)
            StartRoutine(Load());
    }

    protected override void OnFrame()
    {
        _counter += Time.Delta;
        switch (_state)
        {
            // The card effect passes straight into EndCardMix, without waiting for a tap.
            case SeqState.CardEffect when _composeEffect.IsEffectDone() && !_isFingarTapStop:
                EndCardMix();
                break;
            case SeqState.ComposeResult when _composeEffect.IsResultDone():
            case SeqState.WeaponLvUp or SeqState.RuneFix or SeqState.WeaponSkinChange when _weaponEffect!.IsEffectDone():
                AwaitTap(SeqState.Wait);
                break;
            // The level-up panel reports its own end, and OnTap has no case for this state, so no
            // tap prompt comes between it and the next effect.
            case SeqState.CharaLvUp when _lvUpPanel!.IsDone():
                SetNextEffect();
                break;
            case SeqState.GetRuneSuccess when _runesEffect!.IsPlayFinished():
                AwaitTap(SeqState.GetRuneSuccessWait);
                break;
        }
    }

    /// <summary>
    /// Needs _result to be set already, because the rune flag is read from it. Several flags may be
    /// true at once; SetNextEffect decides their order.
    /// </summary>
    void ChooseEffects(CharaLvInfo prev, CharaLvInfo now)
    {
        (_isCharaLvUp, _isGetRune, _isMemoryMax) = (CharaLvInfo.IsCharacterLvUp(prev, now), IsGetRuneSuccess(_result), now.IsMemoryMax());
        (_isWeaponChanged, _isWeaponSkinChanged) = (ComposeExecMode == ExecMode.WeaponEvolve, ComposeExecMode == ExecMode.WeaponSkinChange);
        _isWeaponUp = ComposeExecMode == ExecMode.WeaponPowerUp && CharaLvInfo.IsWeaponParameterUp(prev, now);
        // Tested apart from the rise above, so a power-up whose parameters are neither up nor the
        // same sets neither flag.
        _isWeaponUpFailed = ComposeExecMode == ExecMode.WeaponPowerUp && CharaLvInfo.IsWeaponParameterSame(prev, now);
        _isGetRuneFailed = ComposeExecMode == ExecMode.RuneGetCompose && !_isGetRune;
    }

    /// <summary>Everything is there before the first effect, so that none has to wait.</summary>
    IEnumerator Load()
    {
        _modelCameraInfo.Initialize();
        _modelCameraInfo.SetActive(false);
        // Both sides of the comparison must be there. If either is missing there is nothing to
        // show, and the scene goes back at once.
        if (DataManager.user.player!.composeInfo is not { prev: { } prev, now: { } now } result)
        {
            yield return Wait.For(() => SequenceManager.ChangeSequence(ReturnScene));
            yield break;
        }
        _result = result;
        ChooseEffects(prev, now);
        LoadWeapons(prev, now);
        var card = new AssetWait<Texture>("Card_OrgSize", CharaPicture.Card(result.charaID));
        // Loaded just when a level-up or a weapon will be shown. If both apply, the presenting
        // picture wins over the plain whole one.
        var whole = _isCharaLvUp || ShowsWeapon ? new AssetWait<Texture>("Trimmed_Whole", ShowsWeapon ? CharaPicture.Presenting(result.charaID) : CharaPicture.Whole(result.charaID)) : null;
        yield return card;
        yield return whole;
        // Goes on frame by frame while the bundle manager still reports requests, which may be
        // others than the two pictures above.
        while (AssetBundleManager.Get().isLoadRequestFile())
            yield return null;
        // Null if no whole picture was requested. ShowLevelUp hands this same result object to its
        // panel.
        result.charaTex = whole?.Asset;
        _composeEffect.SetCardTexture(card.Asset);
        SequenceManager.FinishTransition();
        if (IsSkipComposeEffect)
        {
            // The flag is static and outlives the scene; left set, it would make the next visit
            // skip its card effect too.
            IsSkipComposeEffect = false;
            SetNextEffect();
            yield break;
        }
        _composeEffect.StartEffect();
        SetState(SeqState.CardEffect);
    }

    /// <summary>
    /// Evaluated at each use, so a name set during the scene still counts. Null or empty leads to
    /// "Compose".
    /// </summary>
    static string ReturnScene => string.IsNullOrEmpty(ReturnSeqName) ? "Compose" : ReturnSeqName;

    /// <summary>
    /// Reached from OnFrame when the card effect has run out and from OnTap when it is cut short.
    /// </summary>
    void EndCardMix()
    {
        // An evolved weapon whose runes are to be set goes to that screen directly, without the
        // result panel or the effects still flagged.
        if (ComposeExecMode == ExecMode.WeaponEvolve && _result.IsGoRuneSet())
        {
            FadeToRuneSetting();
            return;
        }
        _composeEffect.StartResult(_result.prev!, _result.now!, _result.successMode);
        // A result with nothing to play is done at once. Checking here goes straight on; in the
        // ComposeResult state OnFrame would ask for a needless tap.
        if (_composeEffect.IsResultDone())
            SetNextEffect();
        else
            SetState(SeqState.ComposeResult);
    }

    /// <summary>
    /// SetState puts the counter back to zero, so the tap that ended an effect early cannot also
    /// confirm the prompt.
    /// </summary>
    void AwaitTap(SeqState state)
    {
        SetState(state);
        SequenceManager.ShowTouchPlease(true);
    }

    /// <summary>
    /// The first flag that holds wins, so the order of the branches is the order of the show. A
    /// power-up that also raised the level first shows the level-up, which clears its flag; when
    /// the panel is done this runs again and reaches the weapon. An effect that returns here must
    /// have cleared its flag, or it would be shown again.
    /// </summary>
    void SetNextEffect()
    {
        SequenceManager.ShowTouchPlease(false);
        if (_isCharaLvUp)
            ShowLevelUp();
        else if (_isGetRune && _isWeaponChanged)
            OpenRuneSetting();
        else if (_isGetRune)
            ShowDrawnRunes();
        else if (_isGetRuneFailed)
            ShowFailure(SeqState.GetRuneFailed, PanelCommonDialog.GetFailedTitlePrefab, "未能獲得刻印");
        else if (_isWeaponChanged || _isWeaponUp)
            ShowWeapon(SeqState.WeaponLvUp, "2D/Prefab/Compose/Null_WeaponUp");
        else if (_isWeaponSkinChanged)
            ShowWeapon(SeqState.WeaponSkinChange, "2D/Prefab/WepSkin/Null_WeaponSkinChange");
        else if (_isWeaponUpFailed)
            ShowFailure(SeqState.WeaponLvUpFailed, PanelCommonDialog.ComposeFailedTitlePrefab, "武器的強化失敗");
        else
            Leave();
    }

    PanelLvUpChara CreateLvUpPanel() => _lvUpPanel ??= Resources.Instantiate<PanelLvUpChara>("2D/Prefab/Common/Ver3/Panel_LvUpChara", _nullCharaLvUp)!;

    void ShowLevelUp()
    {
        _composeEffect.Object.Active = false;
        CreateLvUpPanel().SetLevelUpInfo(_result);
        _isCharaLvUp = false;
        SetState(SeqState.CharaLvUp);
    }

    /// <summary>
    /// Ends the chain: the button calls Leave and not SetNextEffect, so flags still set are not
    /// shown. That is also why no flag needs clearing here.
    /// </summary>
    void ShowFailure(SeqState state, string title, string text)
    {
        SetState(state);
        var dialog = PanelCommonDialog.CreateCommonDialog(_nullDialog)!;
        dialog.SetCommonDialog(_ =>
        {
            dialog.Dismiss(destroy: true);
            Sfx.Play("SE_TOUCH");
            Leave();
        }, PanelCommonDialog.TitleType.Prefab, title, text, okButton: true, cancelButton: false);
        dialog.SetOKButtonTxt("OK");
    }

    void Leave()
    {
        // No case handles Max, so later frames and taps cannot leave a second time.
        _state = SeqState.Max;
        _lvUpPanel?.Enabled = false;
        SequenceManager.ChangeSequence(ReturnScene);
    }

    /// <summary>
    /// What a tap does depends on the state: it skips a running effect, or confirms one that waits.
    /// </summary>
    void OnTap(int finger, Vector2 at)
    {
        if (_counter < EffectWaitTime || _isFingarTapStop)
            return;
        switch (_state)
        {
            case SeqState.CardEffect:
                _composeEffect.StopEffect();
                EndCardMix();
                break;
            case SeqState.ComposeResult:
                Skip(_composeEffect.StopResult);
                break;
            case SeqState.WeaponLvUp or SeqState.WeaponSkinChange or SeqState.RuneFix:
                Skip(_weaponEffect!.StopResult);
                break;
            // Must stand before the plain Wait case, which would otherwise take the tap and pass
            // over the notice.
            case SeqState.Wait when NeedsRuneNotice:
                ShowRuneNotice();
                break;
            case SeqState.Wait:
                // Stops sounds left over from the confirmed effect before the next one starts its
                // own.
                SoundManager.GetSePlayer().StopAll();
                SetNextEffect();
                break;
            case SeqState.GetRuneSuccess:
                // Sets no state here. Skip marks the reveal as finished, and the next OnFrame sees
                // that and asks for a tap in GetRuneSuccessWait.
                _runesEffect!.Skip();
                break;
            case SeqState.GetRuneSuccessWait:
                Sfx.Play("SE_TOUCH");
                FadeToRuneSetting();
                break;
        }
    }

    /// <summary>
    /// Goes to Wait itself, without letting OnFrame find the effect done, and brings the music back
    /// in.
    /// </summary>
    void Skip(Action toEnd)
    {
        toEnd();
        AwaitTap(SeqState.Wait);
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
    }
}
