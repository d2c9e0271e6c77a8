/*
 * Shows one motion per exhibit, done by ten different bodies in two rows. Motions builds its
 * exhibits from a list of names; ShowMotion makes the models and gives each a Repeat routine,
 * which waits for all of them, then plays the clip over and over.
 */
using System.Collections;
using Veylorn.Engine;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Desktop;

static partial class Gallery
{
    /// <summary>One of each kind of body does the same motion, turned as on the field.</summary>
    static IEnumerable<Exhibit> Motions =>
        "wait_warn atk atk2 shot shot2 skill flurry cast leap guard stun collision dmg_s dmg_l death win appear escape".Split(' ')
            .Select(static name => new Exhibit("motion-" + name, root => ShowMotion(root, name))
            {
                IsReady = static () => AllModelsStand, Moments = [.. Enumerable.Range(0, 6).Select(static i => 3 + 4 * i)],
            });

    /// <summary>
    /// Looks at every model in the world, not at one root. With no models at all it is true, so
    /// they must be created before it is asked.
    /// </summary>
    static bool AllModelsStand => World.FindAll<CharaModelWithRenderTexture>().TrueForAll(static model => model.IsModelSet);

    static void ShowMotion(SceneObject root, string name)
    {
        int[] people = [Sword, Mace, Fist, Spear, Bow, Gun, Wand, Staff, 90003, 90103];
        for (var i = 0; i < people.Length; i++)
        {
            // Indexes 0 to 4 fill the upper row, 5 to 9 the lower: i=7 stands in column 2 at y
            // -150.
            var model = ShowModel(root, i % 5, y: i < 5 ? 150 : -150);
            model.CreateCharaModel(people[i], -1);
            model.StartRoutine(Repeat(model, DataManager.motionlist.Get(DataManager.chara.get(people[i])!.motionid)!._boneType!, name));
        }
    }

    static IEnumerator Repeat(CharaModelWithRenderTexture model, string body, string name)
    {
        // All begin together, whenever their files came.
        while (!AllModelsStand)
            yield return null;
        model.Rotate(System.Numerics.Vector3.UnitY, 25);
        var player = model.getBodyTransform()!.Get<ClipPlayer>()!;
        // The clip's path joins body and motion, as in r_atk for atk. It is registered under the
        // plain name, which IsPlaying and Play then use.
        player.AddClip(Resources.Load<Clip>($"Motion/{body}_r/r_{name}")!, name);
        while (true)
        {
            // Starting again only once the clip has ended lets one-shot motions such as death loop
            // too.
            if (!player.IsPlaying(name))
                player.Play(name);
            yield return null;
        }
    }
}
