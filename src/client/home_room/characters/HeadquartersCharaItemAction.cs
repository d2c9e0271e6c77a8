namespace Veylorn;

/// <summary>A body of the present view's own, for a character who does not walk in the room. It only stands.</summary>
public sealed class HeadquartersCharaItemAction : HeadquartersCharaModel
{
    public int Cid { get; private set; }

    public void Init(charaParameter chara)
    {
        (Cid, Object.Active) = (chara.cid, true);
        CreateCharaModel(chara, 0, "Player");
        StartRoutine(InitRoutine());
    }

    IEnumerator InitRoutine()
    {
        yield return Wait.For(IsLoadFinish);
        ForceCrossFade(MOTION.Idle);
    }
}
