/*
 * Stages the arrival of a new companion as one routine. InitPanel must return true before
 * BringPanelIn is started, since the routine needs the card and its drama. BringPanelIn then shows
 * the figure, plays the arrival clip and, for a meeting quest, a second clip, runs the drama in an
 * EventPlayer, and closes with a quest notice if there is one. OnTapScreen shortens whichever clip
 * _effect holds. HideEvent removes the drama's player afterwards.
 */
using System.Numerics;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Introduces a new companion: the figure, the first words, and where a quest of their own has appeared.</summary>
public sealed class PanelNewCommer : Component
{
    public enum CharaQuestType { Normal, Meet, None }

    const int MeetEventDrama = 40, TavernBG = 16, BattleBG = 25, RoadBG = 26;
    const float _effectWaitTime = 0.5f;

    [Ui] Picture _charaTex;
    [Ui] Label _txtTitle, _txtName;
    [Ui] SceneObject _stage;
    [Ui] ClipPlayer _animNewComer, _animMeetQuest;

    EventPlayer? _eventPlayer;
    ArcanaInfo _cardInfo;
    ClipPlayer? _effect;
    double _effectStart;

    bool _isMeetEvent;

    /// <summary>An explanation is due after the notice.</summary>
    bool _firstTimeMeetQuest, _firstTimeCharaQuest;

    public static string VoiceOf(int cid) => DataManager.chara.get(cid)?.FirstVoice ?? $"VOICE_{cid:D5}_1";

    /// <returns>Whether the card has a drama to play.</returns>
    public bool InitPanel(ArcanaInfo card)
    {
        if (card.drama is null)
            return false;
        (_cardInfo, _isMeetEvent) = (card, card.drama.dramaID == MeetEventDrama);
        return true;
    }

    /// <summary>Begins under a cover, which it lifts.</summary>
    public IEnumerator BringPanelIn()
    {
        yield return LoadCharaTex();
        yield return NewComerEffect();
        var (quest, notice) = CheckCharaQuest();
        // Both flags are read before the drama starts and kept until SetQuestInfo chooses an
        // explanation.
        _firstTimeMeetQuest = quest == CharaQuestType.Meet && IsUnread(USER_FLAGS.READ_MEET_QUEST);
        _firstTimeCharaQuest = quest == CharaQuestType.Normal && !_isMeetEvent && IsUnread(USER_FLAGS.READ_CHARA_QUEST);
        if (quest == CharaQuestType.Meet)
            yield return MeetQuestEffect();
        yield return Start_Drama();
        // This reads _eventPlayer on each check, so HideEvent, which sets it to null, must not be
        // called before the drama is done.
        yield return Wait.For(() => _eventPlayer!.IsDone && SequenceManager.IsTransitionStateNone());
        // The notice is empty if the character has no quest or an ordinary one that can't be
        // played yet.
        if (notice.Length > 0)
            yield return SetQuestInfo(notice, quest);
    }

    IEnumerator LoadCharaTex()
    {
        var voiceName = VoiceOf(_cardInfo.ID);
        var picture = new AssetWait<Texture>("Trimmed_Whole", CharaPicture.Whole(_cardInfo.ID));
        // A character without a voice file is introduced silently.
        var voice = DataManager.file.isServerFileExists("Voice", voiceName) ? new AssetWait<AudioClip>("Voice", voiceName) : null;
        yield return picture;
        yield return voice;
        (_charaTex.Texture, _txtTitle.Text, _txtName.Text) = (picture.Asset, DataManager.chara.get(_cardInfo.ID)?.title ?? "", _cardInfo.GetArcanaName());
        // The stage appears only now, when picture, title and name are all in place.
        _stage.Active = true;
        Sfx.Play("SE_NEW_COMER");
        if (voice?.Asset is { } clip)
            SoundManager.GetSePlayer().PlayVoice(clip, voiceName, Vector3.Zero, 1, 1);
    }

    IEnumerator NewComerEffect()
    {
        (_animNewComer.Object.Active, _animMeetQuest.Object.Active) = (true, false);
        SequenceManager.FinishTransition();
        yield return Play(_animNewComer);
    }

    IEnumerator MeetQuestEffect()
    {
        _animMeetQuest.Object.Active = true;
        yield return Play(_animMeetQuest);
    }

    IEnumerator Play(ClipPlayer effect)
    {
        (_effect, _effectStart) = (effect, Time.RealNow);
        effect.Play();
        // Waits for the transition as well, because a tap can end the clip while the cover is
        // still lifting.
        yield return Wait.For(() => !effect.IsPlaying() && SequenceManager.IsTransitionStateNone());
        // From here on a tap finds nothing to skip.
        _effect = null;
    }

    public void OnTapScreen()
    {
        // Taps in the first half second of a clip are ignored, so a tap at 0.3 seconds does
        // nothing.
        if (Time.RealNow - _effectStart >= _effectWaitTime)
            _effect?.JumpToEnd(_effect.Default);
    }

    IEnumerator Start_Drama()
    {
        // The scene must be covered before the stage is exchanged for the drama's own view. The
        // cover is lifted only when the player is ready.
        yield return SequenceManager.Covered();
        // The player hangs under this panel's parent, not under the panel, so it has to be
        // destroyed separately in HideEvent.
        var player = _eventPlayer = Resources.Instantiate<EventPlayer>(EventPlayer.Template, Object.Parent)!;
        player.LoadDramaData(_cardInfo.drama);
        var hasLines = player.Initialize(0);
        // Comes after Initialize, so that a background set by the drama itself is kept.
        if (!player.IsBgSet())
            player.SetBgTexture(Background());
        SequenceManager.ShowLoadingIcon(!player.IsReady);
        yield return Wait.For(() => player.IsReady);
        SequenceManager.ShowLoadingIcon(false);
        SequenceManager.FinishTransition();
        _stage.Active = false;
        if (hasLines)
            player.StartEvent();
        player.HideSkipButton(true);
        player.HideBackLog();
    }

    public void HideEvent()
    {
        _eventPlayer?.Object.Destroy();
        _eventPlayer = null;
    }

    /// <summary>Where the player met them.</summary>
    static int Background()
    {
        var (scene, quest) = (SequenceManager.GetLastSequenceName(), DataManager.quest.lastPlayedQuest);
        // From the map, a last quest with a reward leads to the tavern; one without, or no quest
        // at all, leads to the road.
        if (scene == "Map")
            return quest?.reward is not null ? TavernBG : RoadBG;
        if (!scene.StartsWith("Battle", StringComparison.Ordinal))
            return TavernBG;
        var isOnRoad = quest is null || quest.isRouteQuest || TutorialManager._tutorialStep == TutorialManager.TutorialStep.SelectRouteQuest;
        return isOnRoad ? RoadBG : BattleBG;
    }

    (CharaQuestType, string Notice) CheckCharaQuest()
    {
        // Looks only at the first quest of the character's first episode. No episode, an empty
        // quest list or an unknown quest all end in None.
        if (DataManager.episode.getCharaEpisode(_cardInfo.ID) is not [{ quest: [var first, ..] }, ..] || DataManager.quest.findDigest(first) is not { } quest)
            return (CharaQuestType.None, "");
        var area = DataManager.map.getAreaInfo(quest.area_id);
        // Area 36 is named without its version text and without a place, area 38 only without a
        // place.
        var place = $"{blue}「{area?.name}{(quest.area_id == 36 ? "" : area?.GetAreaVersionText())}」{end}"
            + (quest.area_id is 36 or 38 ? "" : $"的{red}{area?.getPlace(quest.place_id)?.name}{end}");
        // A card flagged Encount gets its notice whether or not the quest is playable. An ordinary
        // quest keeps the type Normal even when its notice is empty.
        if (_cardInfo.cardInfo?.flag == CardFlag.Encount)
            return (CharaQuestType.Meet, $"受到聖靈引導，\n邂逅新夥伴的任務在\n{place}發生了！\n\n{red}注意！{end}\n這項任務達成之前、\n戰鬥中無法使用這名角色");
        return (CharaQuestType.Normal, DataManager.quest.isPlayable(quest) ? $"藉由夥伴加入\n在{place}\n發生新任務！" : "");
    }

    IEnumerator SetQuestInfo(string notice, CharaQuestType quest)
    {
        // Shared by the notice and the explanation, which is why it is reset between them.
        var isRead = false;
        _eventPlayer?.ClearStage();
        var dialog = PanelCommonDialog.CreateCommonDialog(Object.Parent!)!;
        // The notice of a meeting quest closes only by its button, since it carries a warning
        // about using the character in battle.
        dialog.SetCommonDialog(_ => isRead = true, PanelCommonDialog.TitleType.Prefab, PanelCommonDialog.AriseQuestTitlePrefab, notice,
            okButton: true, cancelButton: false, closeAnywhere: quest == CharaQuestType.Normal);
        dialog.SetOKButtonTxt("OK");
        dialog.EnableFadeBG(false);
        yield return Wait.For(() => isRead);
        Sfx.Play("SE_TOUCH");
        dialog.Dismiss(destroy: true);

        // At most one explanation is shown, the first that applies. A meeting event rules out
        // CHARA_QUEST, as _firstTimeCharaQuest is false for it.
        eFirstDescID? explanation =
            _firstTimeMeetQuest ? eFirstDescID.MEET_QUEST
            : _isMeetEvent && IsUnread(USER_FLAGS.READ_MEET_EVENT) ? eFirstDescID.MEET_EVENT
            : _firstTimeCharaQuest ? eFirstDescID.CHARA_QUEST
            : null;
        if (explanation is not { } id)
            yield break;
        isRead = false;
        FirstDesc.ShowFirstDesc(() => isRead = true, id, Object.Parent!, resetPosition: false);
        yield return Wait.For(() => isRead);
    }

    static bool IsUnread(USER_FLAGS flag) => !DataManager.user.player!.CheckClientFlag((int)flag);
}
