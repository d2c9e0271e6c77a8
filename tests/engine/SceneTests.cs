/*
 * Builds small trees of objects and checks in which order their components are created, enabled,
 * started, run and destroyed, and what messages, copies and changes of parent do to them. Teller
 * writes each call with its object's name into the static Said, and the tests compare that list as
 * a whole, so a call too many fails as well as one missing. Clean empties the world and the list
 * before and after each test.
 */
using System.Numerics;

namespace Veylorn.Tests;

/// <summary>The order of life in a scene: everything above the engine leans on it.</summary>
public sealed class SceneTests : IDisposable
{
    static readonly List<string> Said = [];

    public SceneTests() => Clean();
    public void Dispose() => Clean();

    static void Clean()
    {
        World.Reset();
        Said.Clear();
    }

    sealed class Teller : Component
    {
        public Teller? Friend;
        public Action? Tap;
        /// <summary>
        /// Ignores case so that a test can tell whether a copy keeps the comparer along with the
        /// entries.
        /// </summary>
        public Dictionary<string, Teller> Known = new(StringComparer.OrdinalIgnoreCase);
        protected override void OnCreate() => Say("create");
        protected override void OnEnable() => Say("enable");
        protected override void OnStart() => Say("start");
        protected override void OnStep() => Say("step");
        protected override void OnFrame() => Say("frame");
        protected override void OnLate() => Say("late");
        protected override void OnDisable() => Say("disable");
        protected override void OnDestroy() => Say("destroy");
        void Take(int number) => Say("int " + number);
        void Take(string text) => Say("text " + text);
        void Plain() => Say("plain");
        public void TellTap() => Say("tap");
        void Say(string what) => Said.Add($"{Name} {what}");
    }

    [Fact]
    public void A_component_lives_in_one_order_and_parents_come_first()
    {
        var parent = new SceneObject("a");
        var child = new SceneObject("b", parent);
        child.Add<Teller>();
        parent.Add<Teller>();
        // Adding to an active object creates and enables at once, so the child speaks first here
        // because it was given its component first.
        Assert.Equal(["b create", "b enable", "a create", "a enable"], Said);
        Said.Clear();

        World.RunFrame(0.02f);
        // Starting keeps the order in which the components were added; from then on parents come
        // before children, whatever was added first. The 0.02 seconds make exactly one step.
        Assert.Equal(["b start", "a start", "a step", "b step", "a frame", "b frame", "a late", "b late"], Said);
        Said.Clear();

        parent.Active = false;
        parent.Destroy();
        // Destroy only marks the object: it stays alive until the frame has run.
        Assert.True(parent);
        World.RunFrame(0.02f);
        // Disabling goes from parent to child, destruction from child to parent.
        Assert.Equal(["a disable", "b disable", "b destroy", "a destroy"], Said);
        Assert.True(child == null);
        // A destroyed object takes these calls without an exception and without effect; the count
        // of four below shows that nothing more was said.
        child!.Active = true;
        child.Add<Teller>();
        Assert.True(child.Clone() == null);
        Assert.Equal(4, Said.Count);
    }

    [Fact]
    public void An_inactive_object_is_created_when_it_first_becomes_active()
    {
        var at = new SceneObject("a") { Active = false };
        at.Add<Teller>();
        World.RunFrame();
        Assert.Empty(Said);
        at.Active = true;
        Assert.Equal(["a create", "a enable"], Said);
    }

    /// <summary>
    /// Disturbs the engine while it walks a tree: it leaves its parent during creation, and during
    /// destruction adds a child to the dying object and destroys that object once more.
    /// </summary>
    sealed class Leaver : Component
    {
        protected override void OnCreate() => Object.SetParent(null);

        protected override void OnDestroy()
        {
            new SceneObject("late", Object).Add<Teller>();
            Object.DestroyNow();
        }
    }

    [Fact]
    public void One_that_leaves_on_its_way_in_or_out_takes_nobody_along()
    {
        var scene = SceneObject.Detached("scene");
        var leaver = new SceneObject("a", scene).Add<Leaver>();
        new SceneObject("b", scene).Add<Teller>();
        // A detached tree stays silent until it is put into the world here. The first child then
        // drops out of the list of children being walked, and its neighbour must not be skipped.
        scene.SetParent(null);
        Assert.Equal(["b create", "b enable"], Said);
        Said.Clear();

        leaver.DestroyNow();
        Assert.True(leaver.Object == null);
        // The child added during destruction still gets a whole life, and the second DestroyNow
        // inside it repeats nothing.
        Assert.Equal(["late create", "late enable", "late disable", "late destroy"], Said);
    }

    [Fact]
    public void What_appears_is_started_before_it_is_drawn()
    {
        World.Draw += static () => Said.Add("draw");
        World.Input += static () => Scenes.Load("a");
        Scenes.Builder = static name =>
        {
            var scene = SceneObject.Detached(name);
            scene.Add<Teller>();
            return scene;
        };
        // A listener that throws must not keep the loaded scene from being started and drawn.
        Scenes.Loaded += static (_, _) => throw new InvalidOperationException("a listener's fault");
        World.RunFrame();
        World.RunFrame();
        // Put back before the assertion, so that a failure there does not leave this builder to
        // other tests.
        Scenes.Builder = Templates.Scene;
        // The scene asked for in the first frame comes in the second, after that frame's step,
        // frame and late calls, since none of these is said, but before its drawing.
        Assert.Equal(["draw", "a create", "a enable", "a start", "draw"], Said);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 1, 5)]
    [InlineData(4, 1, 10)]
    public void Steps_follow_the_time_scale_up_to_a_limit(float scale, int frames, int steps)
    {
        new SceneObject("a").Add<Teller>();
        Time.Scale = scale;
        World.RunFrame(0.1f);
        // A step takes 0.02 seconds of game time: 0.1 gives 5 at scale 1. Scale 4 would give 20
        // and is held at 10.
        Assert.Equal(steps, Said.Count(s => s == "a step"));
        // Comes to 1 in each row: OnFrame is called even while game time stands still.
        Assert.Equal(Math.Max(1, frames), Said.Count(s => s == "a frame"));
    }

    [Fact]
    public void Messages_find_the_method_that_takes_the_argument()
    {
        var at = new SceneObject("a");
        at.Add<Teller>();
        Said.Clear();
        at.Send("Take", 3);
        at.Send("Take", "x");
        // A method without parameters is found too, and the argument is dropped.
        at.Send("Plain", 5);
        Assert.False(at.Send("Nobody"));
        Assert.Equal(["a int 3", "a text x", "a plain"], Said);
    }

    [Fact]
    public void A_copy_points_into_itself()
    {
        var original = new SceneObject("a");
        var child = new SceneObject("b", original);
        var first = original.Add<Teller>();
        first.Friend = child.Add<Teller>();
        // The delegate is bound to the child's component, so a copy must bind its own to the
        // copied child.
        first.Tap += first.Friend.TellTap;
        first.Known["me"] = first;

        var copy = original.Clone(name: "c");

        var twin = copy.Get<Teller>()!;
        Assert.Same(copy.Child("b")!.Get<Teller>(), twin.Friend);
        Assert.Same(twin, twin.Known["ME"]);
        Assert.Same(first, first.Known["me"]);
        // The copied child is also called b; only a new name shows which of the two the delegate
        // reaches.
        copy.Child("b")!.Name = "d";
        Said.Clear();
        twin.Tap!();
        Assert.Equal(["d tap"], Said);
    }

    [Fact]
    public void Places_hold_under_turned_and_scaled_parents()
    {
        var parent = new SceneObject("a") { LocalPosition = new(10, 0, 0), LocalAngles = new(0, 90, 0), LocalScale = new(2, 2, 2) };
        var child = new SceneObject("b", parent) { LocalPosition = new(0, 0, 1) };
        // The local (0, 0, 1) is doubled to (0, 0, 2), turned by 90 degrees to (2, 0, 0) and moved
        // by 10 to x = 12.
        Near(new(12, 0, 0), child.Position);
        var other = new SceneObject("c", parent) { Position = new(1, 2, 3) };
        Near(new(1, 2, 3), other.Position);
        other.SetParent(null, keepPlace: true);
        Near(new(1, 2, 3), other.LocalPosition);
        // Without its parent the object has to take over the scale of 2 to look the same.
        Near(new(2, 2, 2), other.LocalScale);

        static void Near(Vector3 expected, Vector3 actual) => Assert.True((expected - actual).Length() < 0.001f, $"{actual} is not {expected}");
    }
}
