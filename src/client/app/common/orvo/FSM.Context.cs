/*
 * One Context serves all states of its machine in turn, so whatever a state registers here has to
 * be gone before the next one starts. Requests for a change or a reservation pass straight to the
 * FSM, which only notes them. Its Drive loop calls Leave once the state's routine has ended and a
 * next state is known.
 */
namespace ORVO;

public sealed partial class FSM<T>
{
    /// <summary>What a state works with. Handlers, callbacks and objects that it registers go when it is left.</summary>
    public sealed class Context(FSM<T> self)
    {
        readonly Dictionary<Type, Action<Message>> _messageHandlers = [];
        readonly List<EngineObject> _autoDestroyObjects = [];
        readonly List<Action<StateCoroutine>> _leaveCallbacks = [];

        public FSM<T> Self => self;
        public T Owner => self.Owner;
        public StateCoroutine? Current => self.Current;
        public StateCoroutine? Next => self.Next;
        public bool IsActive => self.IsActive;
        public IReadOnlyDictionary<Type, Action<Message>> MessageHandlers => _messageHandlers;
        /// <summary>
        /// Drive sets this before the state starts. A Push saves the value it has at that moment,
        /// so a later Pop hands back what the state had put here.
        /// </summary>
        public object? UserObject { get; set; }

        public void Change(StateCoroutine state, FSMTransition transition = FSMTransition.Replace, object? userObject = null) => self.Change(state, transition, userObject);
        public void Change(string name, FSMTransition transition = FSMTransition.Replace, object? userObject = null) => self.Change(name, transition, userObject);
        /// <summary>
        /// Fits a Pop, which takes its state from the reservation queue first and from the stack
        /// after that.
        /// </summary>
        public void Change(FSMTransition transition, object? userObject = null) => self.Change(transition, userObject);
        public void Enqueue(StateCoroutine state, object? userObject = null) => self.Enqueue(state, userObject);
        public void Enqueue(string name, object? userObject = null) => self.Enqueue(name, userObject);

        /// <summary>
        /// The key is the exact class, because ProcessMessage looks up the message's runtime type:
        /// a handler for a base class gets no derived messages. A second handler for the same class
        /// replaces the first.
        /// </summary>
        public void SetMessageHandler<M>(Action<M> handler) where M : Message => _messageHandlers[typeof(M)] = message => handler((M)message);
        public Action<Message>? GetMessageHandler<M>() where M : Message => _messageHandlers.GetValueOrDefault(typeof(M));

        public U AutoDestroy<U>(U target) where U : EngineObject
        {
            _autoDestroyObjects.Add(target);
            return target;
        }

        public U[] AutoDestroy<U>(U[] targets) where U : EngineObject
        {
            _autoDestroyObjects.AddRange(targets);
            return targets;
        }

        public U AutoDestroySceneObject<U>(U component) where U : Component
        {
            // Registers the whole scene object, where AutoDestroy with a component would register
            // the component alone.
            AutoDestroy(component.Object);
            return component;
        }

        public U[] AutoDestroySceneObjects<U>(U[] components) where U : Component
        {
            foreach (var component in components)
                AutoDestroy(component.Object);
            return components;
        }

        /// <summary>Runs when the state is left, with the one that follows; the newest callback first.</summary>
        public void AddLeaveCallback(Action<StateCoroutine> callback) => _leaveCallbacks.Add(callback);

        /// <summary>For states that only react to messages: waits until a change is asked for.</summary>
        public IEnumerator Idling()
        {
            // A change request turns IsActive off, so the routine ends at its next step and Drive
            // can move on.
            while (IsActive)
                yield return null;
        }

        internal void Leave(StateCoroutine next)
        {
            // Handlers go first, so a message sent from a leave callback no longer reaches the
            // state being left.
            _messageHandlers.Clear();
            // The count is taken once: a callback added by another callback is not run, only
            // cleared.
            for (var i = _leaveCallbacks.Count - 1; i >= 0; i--)
                _leaveCallbacks[i](next);
            _leaveCallbacks.Clear();
            // Comes after the callbacks, so they can still use these objects, and objects they
            // register are destroyed too.
            for (var i = _autoDestroyObjects.Count - 1; i >= 0; i--)
                World.Destroy(_autoDestroyObjects[i]);
            _autoDestroyObjects.Clear();
        }
    }
}
