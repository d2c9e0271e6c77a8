/*
 * Plays the show for an outcome that is already drawn, then presents its result.
 * BattleResourceLoadCoroutine gathers pictures and voices during the party screen, and StateBattle
 * waits for its flag before the show starts. StateResultEnter then runs the result and may leave
 * for the reward scene; otherwise StateResultIdle waits for the OK button and returns to
 * StatePreCompute for another play. StateResultIdle is also the first state after a return from
 * the rewards.
 */
using static Veylorn.CharaTexManager;
using Context = ORVO.FSM<Veylorn.SeqSortie>.Context;

namespace Veylorn;

// The show and its result.
public sealed partial class SeqSortie
{
    public delegate bool IsSpChain(int num, int max);

    readonly record struct LoadTextureInfo(int _cid, TextureType _type);

    const int EnemyNum = 90;
    const float PauseBeforeResult = 1;

    [Ui] SceneObject _nullBattle, _nullBattleUI, _nullCutin, _nullTxtDamage, _nullResult;
    [Ui] CharaTexManager _texManager;

    SortieBattleManager? _battleMng;
    SortieResultManager? _resultMng;
    /// <summary>
    /// True from the start of the preload to its end. A stopped preload can't clear it, so
    /// StatePartyConfirm does.
    /// </summary>
    bool _isLoadingBattleResource;

    /// <summary>
    /// Missing rewards give an empty list, so callers can join and search the lists without a null
    /// check.
    /// </summary>
    public static List<ItemDetail> CreateItemDetail(ResponseSortieEntry.Reward[]? rewards) =>
        [.. (rewards ?? []).Select(static reward => new ItemDetail { type = reward.type, id = reward.id, val = reward.val, treasure = reward.box, isClosed = true })];

    /// <summary>Runs while the player looks at the members, so that the show begins without a second wait.</summary>
    IEnumerator BattleResourceLoadCoroutine(SortieCharaInfo[] attendList, int[] cutinOrder, int chainNum)
    {
        _isLoadingBattleResource = true;
        var (bundles, theme) = (AssetBundleManager.Get(), Outcome.themeSetting ?? new());
        List<LoadTextureInfo> pictures = [new(UtilSortie.NaviCharaCid, TextureType.Body), new(theme.enemy_texture, TextureType.Sortie)];
        // The order holds indices into attendList, while cut-ins are numbered from 1. With the
        // order 4, 0 the member at index 4 is tested as cut-in 1, and the one at index 0 as cut-in
        // 2.
        foreach (var (i, index) in cutinOrder.Index())
        {
            var (chara, isSpecial) = (attendList[index], IsSpCutin(i + 1, chainNum));
            // A special cut-in needs the body picture and, if there is one, the voice; the others
            // need only the face.
            pictures.Add(new(chara.cid, isSpecial ? TextureType.Body : TextureType.Face));
            if (isSpecial && chara.cutinVoice is { } voice)
                bundles.LoadRequest(typeof(AudioClip), "Bundle/Voice", voice, ignoreErr: true);
        }
        pictures.AddRange(attendList.Select(static chara => new LoadTextureInfo(chara.cid, TextureType.Sortie)));
        // All requests go out before the first wait, so no picture has to wait for another to be
        // requested.
        foreach (var (cid, type) in pictures)
            _texManager.LoadRequest(type, cid);
        var ground = new AssetWait<Texture>("Battle_BG", GroundManager.BGAssetBundleName_BGTexture(theme.bg));

        // The play is paid for by then, so it goes on without what can't be had.
        foreach (var (cid, type) in pictures)
            yield return Wait.For(() => _texManager.GetTexture(type, cid) is not null || !bundles.isLoadRequestFile());
        yield return ground;
        _isLoadingBattleResource = false;
    }

    IEnumerator StateBattle(Context context)
    {
        SequenceManager.ShowProgressIcon(true);
        // Holds the show back if the player confirmed the party faster than the preload could
        // finish.
        yield return Wait.For(() => !_isLoadingBattleResource);
        SequenceManager.ShowProgressIcon(false);
        SequenceManager.ShowLoadingIcon(false);
        SequenceManager.FinishTransition();

        var theme = Outcome.themeSetting ?? new();
        _battleMng = CreatePanel<SortieBattleManager>(_nullBattle, "2D/Prefab/Sortie/SortieBattle");
        _battleMng.Initialize(_texManager, theme.enemy_texture, Outcome.attendCharaList, Outcome.cutinOrderList, UtilSortie.NaviCharaCid, IsSpCutin,
            _nullBattleUI, _nullCutin, _nullTxtDamage, theme.bg, EnemyNum);
        SoundManager.GetBgmPlayer().Play("BGM_BATTLE_SYUTSUGEKI");
        yield return _battleMng.BattleCoroutine();

        SequenceManager.ShowLoadingIcon(true);
        yield return FadeOutAndDestroy(_battleMng);
        _battleMng = null;
        yield return Wait.Seconds(PauseBeforeResult);
        context.Change(StateResultEnter);
    }

    IEnumerator StateResultEnter(Context context)
    {
        // Both reward lists count, since a card in either is enough for the reward scene.
        var hasCard = HasCardToPresent([.. CreateItemDetail(Outcome.result!.reward), .. CreateItemDetail(Outcome.result.rewardVip)]);
        yield return CreateResult();
        SequenceManager.FinishTransition();
        SequenceManager.ShowLoadingIcon(false);
        yield return _resultMng!.ResultCoroutine();
        yield return null;
        // A card that found no room went into the present box, and has nothing to present.
        _isNotDestroyTemporary = hasCard && !RewardManager.IsCardListEmpty() && SequenceManager.ChangeSequence("Reward");
        // Once the reward scene takes over, the machine only idles, and OnDestroy keeps the
        // outcome for the way back. In all other cases the result stays up and waits for OK.
        context.Change(_isNotDestroyTemporary ? StateEnd : StateResultIdle);
    }

    IEnumerator StateResultIdle(Context context)
    {
        // After a return from the rewards there is no panel yet, so it is rebuilt from the kept
        // outcome and filled in without running ResultCoroutine again.
        if (!_resultMng)
        {
            yield return CreateResult();
            _resultMng!.ForceApplyResultData();
            SequenceManager.FinishTransition();
        }
        var goesOn = false;
        // The handler is in place before the buttons become active, so no press is lost.
        _resultMng.SetOkButtonHandler(() => goesOn = true);
        _resultMng.SetActiveButtons(true);
        yield return Wait.For(() => goesOn);
        yield return FadeOutAndDestroy(_resultMng);
        _resultMng = null;
        context.Change(StatePreCompute);
    }

    /// <summary>
    /// Not an iterator itself: the music and the panel are set up during the call, and only the
    /// preload is left to wait for. Callers may therefore use _resultMng after the yield.
    /// </summary>
    IEnumerator CreateResult()
    {
        SoundManager.GetBgmPlayer().Play(FieldMusic);
        var entry = Outcome.result!;
        _resultMng = CreatePanel<SortieResultManager>(_nullResult, "2D/Prefab/Sortie/SortieResult");
        _resultMng.Initialize(new(Outcome.totalDamage, Outcome.chainNum, Outcome.chainBonusDamage, entry.rank, entry.next_border, entry.new_damage, entry.new_rank,
            CreateItemDetail(entry.reward), CreateItemDetail(entry.rewardVip), Outcome.attendCharaList, Outcome.themeSetting));
        return _resultMng.ResourcesPreLoad(entry.rank);
    }

    static bool HasCardToPresent(List<ItemDetail> rewards)
    {
        var cards = rewards.FindAll(static item => item.isCardType());
        // Two card entries, or one entry with a val of 2 or more, are presented without a further
        // check. A single card counts only if it is new, and no card at all gives false.
        if (cards is not [{ val: < 2 } only])
            return cards.Count > 0;
        RewardManager.LoadAlreadyCardList();
        return RewardManager.IsNewByAlreadyCardList(only);
    }
}
