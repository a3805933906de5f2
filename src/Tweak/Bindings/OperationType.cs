namespace Ostrikan;

/// What becomes of the old value. A flag is turned over by all but the first.
public enum OperationType { Equal, Add, Substract, Mul, Div }
